import { act, screen } from '@testing-library/react-native';
import { press } from '../../components/common/forms/fieldTesting';
import * as Utils from '../../core/Utils';
import { NetworkOps } from '../../services/NetworkOps';
import { draw, navigation, ownRequest, stores } from '../../workflow/workflowTesting';
import { GiftNotingDownDetails } from './GiftNotingDownDetails';
import { GiftNotingDownFormScreen } from './screens';

const service = 'api-er/er/v1/gift-noting';
const stored = {
  gifted_date: '2025-03-05',
  wishes_from: 'Anil Mehta',
  relationship: 'Uncle',
  amount: '0900',
  payment_type: '3',
  gift_description: 'A pen',
  remarks: 'As the rules ask',
  gift_noting_uniq_id: 'GN-7',
};
const document = { document_name: 'receipt.pdf', document_path: 'x/receipt.pdf' };

const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const toast = jest.spyOn(Utils, 'showToast').mockImplementation();
const answerWith = (gift: object) =>
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => ({
    status: 200,
    data: path.startsWith(service) ? { data: gift } : [{ id: 3, payment_type_name: 'Cash' }],
  }));

test.each([
  ['with its document', document],
  ['without one', {}],
])('a stored gift %s is changed under the id that people see', async (_, its) => {
  answerWith({ ...stored, ...its });
  const gift = new GiftNotingDownDetails(stores);
  await gift.open('edit', ownRequest(45));
  expect(await gift.save('edit')).toEqual({ status: true });

  const { gift_noting_uniq_id, ...same } = stored;
  const server = 'document_name' in its ? { document_server_name: expect.any(String) } : {};
  const body = { ...same, ...its, ...server, gifted_date: '05/03/2025', payment_type: 3, primary_key: '45' };
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([`${service}/GN-7`, body]);
});

test('what is missing is told, and marked where it is missing, and the title of an edited gift holds no id', async () => {
  answerWith({ ...stored, ...document, remarks: '' });
  const params = { type: 'edit', listData: ownRequest(45) };
  await draw(
    <GiftNotingDownFormScreen navigation={navigation} route={{ name: 'giftNotingDownForm', params }} />,
  );
  expect(screen.getByText('Edit Gift Noting')).toBeTruthy();
  expect(screen.queryByText(/GN-7/)).toBeNull();

  await act(async () => press('Update'));
  expect(toast.mock.calls).toEqual([['Please fill Mandatory fields']]);
  expect(screen.getAllByText(/^Please/)).toHaveLength(1);
});

test('an update whose answer is lost leaves the form open, and loads the list that may hold it', async () => {
  answerWith({ ...stored, ...document });
  jest.spyOn(console, 'warn').mockImplementation();
  put.mockRejectedValueOnce(new Error('no answer'));
  const params = { type: 'edit', listData: ownRequest(45) };
  await draw(
    <GiftNotingDownFormScreen navigation={navigation} route={{ name: 'giftNotingDownForm', params }} />,
  );
  navigation.navigate.mockClear();
  await act(async () => press('Update'));
  expect(toast).toHaveBeenLastCalledWith(expect.stringContaining('look at your requests'));
  expect(jest.mocked(NetworkOps.get).mock.lastCall?.[0]).toContain('ess-process');
  expect(navigation.navigate).not.toHaveBeenCalled();
});

test('who reads a gift without a document finds no heading for one', async () => {
  answerWith(stored);
  const params = { type: 'view', listData: ownRequest(45) };
  await draw(
    <GiftNotingDownFormScreen navigation={navigation} route={{ name: 'giftNotingDownForm', params }} />,
  );
  expect(screen.getByText(/^Initiator Remarks/)).toBeTruthy();
  expect(screen.queryByText(/^Supportive Document/)).toBeNull();
});
