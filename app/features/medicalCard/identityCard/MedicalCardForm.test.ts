import { SIGNED_OUT } from '../../../core/answers';
import { NetworkOps } from '../../../services/NetworkOps';
import { ownRequest, stores } from '../../../workflow/workflowTesting';
import { MedicalCardForm } from './MedicalCardForm';

const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 200 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const dependent = [
  { id: 11, family_mem_name: 'SAVITRI', relationship_name: 'Mother', is_dependent: 'true' },
  { id: 12, family_mem_name: 'ROHAN', relationship_name: 'Brother', is_dependent: 0 },
  { id: 13, family_mem_name: 'AMIT', date_of_birth: '1990-11-21', is_dependent: '1' },
];

test('a new card is for the dependants; one taken off comes back with the others', async () => {
  get.mockResolvedValue({ status: 200, data: { dependent } });
  const card = new MedicalCardForm(stores);
  await card.open('add');
  const listed = card.familyDetails;
  expect(listed).toEqual([
    { ID: 11, 'Family Member Name': 'SAVITRI', Relationship: 'Mother', 'D.O.B': '_' },
    { ID: 13, 'Family Member Name': 'AMIT', Relationship: undefined, 'D.O.B': '21-11-1990' },
  ]);
  expect(await card.save('add')).toEqual({ status: false, message: '' });

  listed.pop();
  card.initiatorRemarks = 'First card';
  await card.save('add');
  expect(post.mock.lastCall).toEqual([
    'api-er/er/v1/medical-card-create',
    { initiator_remarks: 'First card', family_member_id: [11] },
  ]);

  post.mockResolvedValueOnce({ status: 422, message: 'family_member_id.0 does not exist' });
  expect(await card.save('add')).toEqual({ status: false, message: 'Something went wrong' });
  post.mockResolvedValueOnce({ status: 401, message: SIGNED_OUT });
  expect(await card.save('add')).toEqual({ status: false, message: SIGNED_OUT });

  await card.undo();
  expect(listed.map(({ ID }) => ID)).toEqual([11, 13]);
});

test('an update keeps the photo, and the members of whom something is missing', async () => {
  const record = {
    medical_card_family_details: [
      { family_member_id: 11 },
      { family_member_name: 'ROHAN' },
      { family_member_id: 13, family_member_name: 'AMIT' },
    ],
    family_image_doc_name: 'family.png',
    family_image_path: 'x/family.png',
    remarks: 'First card',
  };
  get.mockResolvedValue({ status: 200, data: record });
  const card = new MedicalCardForm(stores);
  await card.open('edit', { ...ownRequest(7), uniqueId: 'MC-7' });
  expect(card.familyDetails).toHaveLength(3);
  await card.save('edit');
  expect(put.mock.lastCall).toEqual([
    'api-er/er/v1/medical-card-update',
    {
      initiator_remarks: 'First card',
      family_member_id: [11, 13],
      family_image_doc_name: 'family.png',
      family_image_path: 'x/family.png',
      family_image_server_name: expect.any(String),
      medical_card_uniq_id: 'MC-7',
    },
  ]);
});
