import { NetworkOps } from '../../../services/NetworkOps';
import { choose } from '../../../workflow/options';
import { delayAnswer, ownRequest, stores } from '../../../workflow/workflowTesting';
import { NocOtherExaminationDetails } from './NocOtherExaminationDetails';

const service = 'api-er/er/v1/noc-other-exam';
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const stored = {
  noc_other_exam_uniq_id: 'NE-7',
  organization_name: 2,
  total_applied_record: '9',
  examination_name: 'Clerks',
  post: 'Clerk',
  not_vacancy_number: 726,
  last_submission_date: '2000-01-31',
  recruitment_type_id: '3',
  is_exp_certificate: 0,
  remarks: 'Please',
};

const counts: Record<string, object> = {
  1: { status: 200, data: [{ total: 0, total_approved: '0' }] },
  2: { status: 200, data: [{ total: 4, total_approved: 1 }] },
};

const get = jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
  const [, type] = /exam_type=(\d)/.exec(path) ?? [];
  if (type) return { status: 500, ...counts[type] };
  return {
    status: 200,
    data: path.startsWith(service) ? stored : [{ id: 3, recruitment_type: 'Deputation' }],
  };
});

async function opened() {
  const examination = new NocOtherExaminationDetails(stores);
  await examination.open('edit', ownRequest(45));
  await counted();
  return examination;
}

const counted = () => new Promise(process.nextTick);

test('the counts of today go back with a stored request', async () => {
  expect(await (await opened()).save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    service,
    {
      organization_name: '2',
      total_applied: '4',
      total_approved: '1',
      examination_name: 'Clerks',
      post: 'Clerk',
      not_vacancy_number: '726',
      last_submission_date: '31/01/2000',
      recruitment_type_id: 3,
      is_exp_certificate: '0',
      remarks: 'Please',
      uniq_id: 'NE-7',
      request_id: 45,
    },
  ]);
});

test('the counts follow the organisation: none is 0, and what cannot be counted is not', async () => {
  const examination = await opened();
  const turnTo = async (organization: string) => {
    const options = examination.organization.map((option) => ({ ...option }));
    choose(options, organization);
    examination.organization = options;
    await counted();
    return [examination.totalApplied, examination.totalApproved];
  };
  expect(await turnTo('1')).toEqual(['0', '0']);
  get.mockResolvedValueOnce({ status: 500 });
  expect(await turnTo('2')).toEqual(['', '']);
  expect(await turnTo('2')).toEqual(['4', '1']);

  const arrive = delayAnswer();
  await turnTo('1');
  await turnTo('2');
  await arrive({ status: 200, data: [{ total: 0, total_approved: '0' }] });
  expect(examination).toMatchObject({ totalApplied: '4', totalApproved: '1' });
});
