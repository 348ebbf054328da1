import { NetworkOps } from '../../../services/NetworkOps';
import { ACTIVE_HOST } from '../../../services/ServiceEnum';
import { choose } from '../../../workflow/options';
import { ownRequest, stores } from '../../../workflow/workflowTesting';
import { NocPassportDependentDetails } from './NocPassportDependentDetails';

const service = 'api-er/er/v1/noc-passport-dependent';
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const documents = {
  document_name: 'visa.pdf',
  document_path: 'x/visa.pdf',
  image_name: 'savitri.png',
  image_path: 'x/savitri.png',
};
const stored = {
  ...documents,
  noc_passport_uniq_id: 'ND-7',
  passport_application_type_id: '1',
  family_member_id: '11',
  relationship_name: 'Mother',
  member_dob: '1962-08-14',
  declaration: 0,
  remark: 'A pilgrimage',
};

jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
  if (path.startsWith(service)) return { status: 200, data: stored };
  const types = { data: [1, 2].map((id) => ({ id, claim_type_name: `Type ${id}` })) };
  const family = [
    { id: 10, family_mem_name: 'ASHA', relationship_name: 'Self', date_of_birth: '1991-01-01' },
    { id: 11, family_mem_name: 'SAVITRI', relationship_name: 'Mother', date_of_birth: '1962-08-14' },
    { id: 12, family_mem_name: 'ROHAN', relationship_name: 'Brother', date_of_birth: '1994-02-03' },
  ];
  return { status: 200, data: path.includes('family') ? family : types };
});

async function opened() {
  const request = new NocPassportDependentDetails(stores);
  await request.open('edit', ownRequest(45));
  return request;
}

test('a first passport becomes a renewal once its number and days are there', async () => {
  const request = await opened();
  expect(request.hasPassport).toBe(false);
  choose(request.passportApplicationType, 2);
  expect(request.hasPassport).toBe(true);
  request.passportNo = 'K1';
  request.passportIssuedDate = '2021-03-05';
  expect(await request.save('edit')).toEqual({ status: false, message: 'Please fill Mandatory fields' });

  request.passportExpiryDate = '2031-03-04';
  expect(await request.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    `${service}/45`,
    {
      passport_type_id: 2,
      passport_number: 'K1',
      family_member_id: 11,
      issue_date: '05/03/2021',
      expire_date: '04/03/2031',
      declaration: '0',
      remarks: 'A pilgrimage',
      ...documents,
      document_server_name: ACTIVE_HOST,
      image_server_name: ACTIVE_HOST,
      uniq_id: 'ND-7',
    },
  ]);
});

test('the choice of another member tells who that is', async () => {
  const request = await opened();
  expect(request.familyMembers.map(({ label }) => label)).toEqual(['SAVITRI', 'ROHAN']);
  choose(request.familyMembers, 12);
  expect(request).toMatchObject({ relationshipWithMember: 'Brother', memberDOB: '1994-02-03' });
});
