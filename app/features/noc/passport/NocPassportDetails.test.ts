import { NetworkOps } from '../../../services/NetworkOps';
import { choose } from '../../../workflow/options';
import { ownRequest, stores } from '../../../workflow/workflowTesting';
import { NocPassportDetails } from './NocPassportDetails';

const service = 'api-er/er/v1/noc-passport';
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const stored = {
  application_type_key: 2,
  passport_issue_date: '2021-03-05',
  passport_expiry_date: '2031-03-04 00:00:00',
  remark: 'It expires',
  image_name: 'me.png',
  image_path: 'x/me.png',
  image_server_name: 'https://files.test',
};
const image = { image_name: 'me.png', image_path: 'x/me.png', image_server_name: 'https://files.test' };

async function opened(its: object = {}) {
  const answers: Record<string, unknown> = {
    'application-type': [
      { id: 1, claim_type_name: 'New' },
      { id: 2, claim_type_name: 'Renewal' },
    ],
    'detail?passport_type_id=2': { passport_number: 'M123' },
    'view/45': { ...stored, ...its },
  };
  jest
    .spyOn(NetworkOps, 'get')
    .mockImplementation(async (path) => ({ status: 200, data: answers[path.slice(service.length + 1)] }));
  const passport = new NocPassportDetails(stores);
  await passport.open('edit', { ...ownRequest(45), uniqueId: 'NP-7' });
  await new Promise(process.nextTick);
  return passport;
}

test('a renewal tells the passport, whose number is looked up where the request has none', async () => {
  expect((await opened({ passport_number: 'K1' })).pass_num).toBe('K1');
  expect(await (await opened()).save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    `${service}/NP-7`,
    {
      passport_type_id: '2',
      pass_num: 'M123',
      issue_date: '05/03/2021',
      expire_date: '04/03/2031',
      remarks: 'It expires',
      declaration: true,
      ...image,
      primary_key: 45,
    },
  ]);
});

test('a first passport has no number and no days', async () => {
  const passport = await opened();
  choose(passport.passport_type_id, '1');
  await passport.save('edit');
  expect(JSON.parse(JSON.stringify(put.mock.lastCall?.[1]))).toEqual({
    passport_type_id: '1',
    remarks: 'It expires',
    declaration: true,
    ...image,
    primary_key: 45,
  });
});

test.each([
  ['photo', { attachment: undefined }],
  ['day of expiry', { expire_date: '' }],
  ['declaration', { declaration: '0' }],
])('a renewal without its %s is not sent', async (_, lack) => {
  const passport = Object.assign(await opened(), lack);
  expect(await passport.save('edit')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
});
