/*
 * Draws a small form made by `formScreen` and submits it three times, to check in which order a
 * save validates, uploads and sends. The file picker, the upload and the sending are fakes, so a
 * step that should not have run shows up as a call. A second test runs `useSaving` by itself with
 * a refused answer.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { AddFormRow } from '../../components/common/forms/fields';
import { press } from '../../components/common/forms/fieldTesting';
import * as Utils from '../../core/Utils';
import { pickDocument } from '../../platform/files';
import { draw, navigation, stores } from '../workflowTesting';
import { longText, numeric, optional } from './formFields';
import { ownSource, RequestList } from './RequestList';
import { RequestModel } from './RequestModel';
import { formScreen } from './RequestScreens';
import { useSaving } from './useSaving';

jest.mock('../../platform/files');

const send = jest.fn(async (_documents: AddFormRow[]) => ({ status: 200 }));

/**
 * The smallest model that can be saved: it reads and fills in nothing, so the outcome depends on
 * `check` and `send`.
 */
class Letter extends RequestModel {
  protected readonly process = '1';
  attachment: AddFormRow[] = [];
  deductions = '';
  remarks = '';

  protected async read() {
    return {};
  }

  protected fill() {}

  protected check() {
    // `deductions` is not among the mandatory values, so a bad number there has to be stopped by
    // its field and not by this check.
    return this.mandatory(this.attachment, this.remarks);
  }

  protected send() {
    return send(this.attachment);
  }
}

const list = new RequestList(stores.GlobalStore, ownSource('1', { detail: { path: () => undefined } }));
const LetterForm = formScreen({
  process: '1',
  title: 'Letter',
  routes: { own: 'leave' },
  own: () => list,
  form: {
    Model: Letter,
    fields: () => [
      { id: 'attachment', type: 'multiAttachment', headerName: 'Document *', require: true },
      optional(numeric('deductions', 'Deductions', 'Deductions')),
      longText('remarks', 'Remarks *', 'Remarks'),
    ],
    done: { add: 'Sent' },
  },
});

test('a document that waits to be added goes along, but is not uploaded for a request that lacks more', async () => {
  jest.spyOn(Utils, 'showToast').mockImplementation();
  const upload = jest.spyOn(stores.GlobalStore, 'uploadDocumentData').mockResolvedValue({
    success: true,
    response: [{ base_path: 'x/1.pdf', filename: '1.pdf', original_filename: 'a.pdf' }],
  });
  jest
    .mocked(pickDocument)
    .mockResolvedValue({ uri: 'file:///a.pdf', name: 'a.pdf', type: 'application/pdf' });
  await draw(<LetterForm navigation={navigation} route={{ name: 'applyLeave', params: { type: 'add' } }} />);
  fireEvent.changeText(screen.getByLabelText('Document Name'), 'My letter');
  // Picks the file, but does not add the row to the attachments; the document is still waiting
  // when the form is submitted.
  await act(async () => press('Upload Document'));

  // The waiting document already counts as an attachment here, so it is the empty remarks that
  // stop this save.
  await act(async () => press('Submit'));
  expect(Utils.showToast).toHaveBeenCalledWith('Please fill Mandatory fields');
  expect(upload).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText('Remarks *'), 'As asked');
  // this would raise what is paid
  fireEvent.changeText(screen.getByLabelText('Deductions'), '-50');
  // Nothing mandatory is lacking any more, so `problem` lets the request pass and the refused text
  // "-50" is what stops it before the upload.
  await act(async () => press('Submit'));
  expect(screen.getByText('Please enter a number without a minus')).toBeTruthy();
  expect(upload).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText('Deductions'), '50');
  await act(async () => press('Submit'));
  expect(upload).toHaveBeenCalledTimes(1);
  // From the outside in: the calls, the arguments of the one call, the documents, and the row with
  // its first field under key 0.
  expect(send.mock.calls).toMatchObject([[[{ 0: { label: 'My letter' } }]]]);
});

test('a save that is refused without a text is not done', async () => {
  const toast = jest.spyOn(Utils, 'showToast').mockImplementation();
  // Spying again on a function that is already spied on gives the same spy, so toasts from the
  // test above could otherwise be counted.
  toast.mockClear();
  navigation.navigate.mockClear();
  const { result } = renderHook(() => useSaving(list, navigation, 'leave'));
  await act(async () => result.current(async () => ({ status: false, message: '' }), 'Sent'));
  expect(navigation.navigate).not.toHaveBeenCalled();
  expect(toast).not.toHaveBeenCalled();
});
