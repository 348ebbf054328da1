import { NetworkOps } from '../../services/NetworkOps';
import { ServiceEnum } from '../../services/ServiceEnum';
import { toOption } from '../../workflow/options';
import { ownRequest, stores } from '../../workflow/workflowTesting';
import { GrievanceDetails } from './GrievanceDetails';

const stored = {
  id: 9,
  employee_grievance_uniq_id: 'GR-9',
  grievance_category_name: 'Leave',
  incident_date: '2025-03-05',
  subject: 'Leave not credited',
  description: 'x'.repeat(50),
  document_path: [{ document_path: 'x/letter.pdf' }],
};
const answers: Record<string, object[]> = {
  [ServiceEnum.GrievanceCategory]: [{ id: 2, grievance_category_name: 'Leave' }],
  [ServiceEnum.GrievancereferenceId]: [{ id: 9, employee_grievance_uniq_id: 'GR-9' }],
  [ServiceEnum.GrievanceDetails]: [stored],
};
const get = jest
  .spyOn(NetworkOps, 'get')
  .mockImplementation(async (path) => ({ status: 200, data: { data: answers[path.split('?')[0] ?? ''] } }));
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });

const open = async (mode: 'add' | 'edit') => {
  const grievance = new GrievanceDetails(stores);
  await grievance.open(mode, mode === 'edit' ? ownRequest(9) : undefined);
  return grievance;
};

test('a reverted grievance goes back with its remarks and the document that it had', async () => {
  const grievance = await open('edit');
  const message = 'Please Fill all the value.';
  expect(await grievance.save('edit')).toEqual({ status: false, message });
  grievance.remarks = 'As asked';
  grievance.description = 'x'.repeat(49);
  expect(await grievance.save('edit')).toEqual({ status: false, message });
  grievance.description = stored.description;
  expect(await grievance.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.[1]).toMatchObject({
    grievance_category_id: 2,
    incident_date: '05/03/2025',
    grievance_ref_id: 9,
    remarks: 'As asked',
    grievance_uniq_id: 'GR-9',
    grievance_id: 9,
    document_name: 'letter.pdf',
    document_path: 'x/letter.pdf',
  });
});

test('a first grievance has none to refer to', async () => {
  const references = answers[ServiceEnum.GrievancereferenceId] ?? [];
  for (const known of [references, []]) {
    answers[ServiceEnum.GrievancereferenceId] = known;
    const grievance = await open('add');
    Object.assign(grievance, {
      grievance_category_id: [{ ...toOption('Leave', 2), show: true, selected: true }],
      incident_date: '2025-03-05',
      subject: 'Leave not credited',
      description: stored.description,
      attachment: { path: 'x/letter.pdf', docName: 'letter.pdf' },
    });
    expect((await grievance.save('add')).status).toBe(known.length === 0);
  }
  expect(post).toHaveBeenCalledTimes(1);
});

test.each([
  [{ category: toOption('Leave', 2) }, 'grievance_category_id=2'],
  [
    { from_date: '2025-03-05', to_date: '2025-03-20' },
    'grievance_category_id=&from_date=05-03-2025&to_date=20-03-2025',
  ],
  [{ to_date: '2025-03-20' }, 'grievance_category_id=&from_date=01-01-2000&to_date=20-03-2025'],
])('the filter %j asks for %s', async (values, query) => {
  await stores.EmpRelationStore.myGrievanceList.applyFilter(values);
  expect(get).toHaveBeenLastCalledWith(`${ServiceEnum.GrievanceList}?${query}`, undefined, undefined);
});
