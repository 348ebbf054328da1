import { NetworkOps } from '../../../services/NetworkOps';
import { choose } from '../../../workflow/options';
import { ownRequest, stores } from '../../../workflow/workflowTesting';
import { HigherStudyPermission } from './HigherStudyPermission';

const service = 'api-er/er/v1/noc-higher-studies';
const former = {
  request_date: '2025-03-04',
  course_type: 'Law',
  university_name: 'Delhi',
  course_status: 'Approved',
};
const stored = {
  request_date: '2026-12-01',
  course_id: 66,
  other_text: 'Data Science',
  university_id: -1,
  other_university_name: 'Open School',
  from_date: '2027-01-01',
  to_date: '2028-02-05',
  duration: '1 Years 1 Months ',
  is_regular: 0,
  is_higher_studies_incentive: '1',
  remarks: 'Evenings',
  document_name: 'a.pdf',
  document_path: 'x/a.pdf',
  document_server_name: 'files',
};

const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

beforeEach(() => {
  const answers: Record<string, unknown> = {
    'course-type': [
      { id: 1, course_type: 'Law' },
      { id: 66, course_type: 'Others' },
    ],
    'university-name': [{ id: 1, university_name: 'Delhi' }],
    'add-view': { prev_courses: [former] },
    45: stored,
  };
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => ({
    status: 200,
    data: { data: answers[path.split('/').pop() ?? ''] },
  }));
});

const opened = async (mode: 'add' | 'edit') => {
  const request = new HigherStudyPermission(stores);
  await request.open(mode, mode === 'edit' ? { ...ownRequest(45), uniqueId: 'HSP-45' } : undefined);
  return request;
};

test('a new request names what the lists lack, and its days give the duration', async () => {
  const request = await opened('add');
  choose(request.course_id, 66);
  choose(request.university_id, -1);
  choose(request.is_higher_studies_incentive, 0);
  request.from_date = '2027-01-01';
  request.to_date = '2028-02-05';
  expect(request.duration).toBe('1 Years 1 Months ');
  expect(await request.save('add')).toEqual({ status: false, message: 'Please fill Mandatory fields' });

  request.other_text = 'Data Science';
  // once open, the field stays, but is no longer needed
  choose(request.university_id, 1);
  expect([request.hasCourseName, request.hasUniversityName]).toEqual([true, true]);
  request.request_date = '2026-12-01';
  expect(await request.save('add')).toEqual({ status: true });
  expect(post.mock.lastCall?.slice(0, 2)).toEqual([
    service,
    {
      request_date: '01/12/2026',
      course_id: '66',
      other_text: 'Data Science',
      university_id: '1',
      from_date: '01/01/2027',
      to_date: '05/02/2028',
      is_higher_studies_incentive: '0',
      detailsArra: [
        {
          'REQUESTED DATE': '04-03-2025',
          'COURSE NAME': 'Law',
          'UNIVERSITY/INSTITUTION': 'Delhi',
          'COURSE STATUS': 'Approved',
        },
      ],
      is_regular: true,
      is_distance: false,
      is_part_time: false,
    },
  ]);
});

test('a stored request keeps its names, its way of studying and its document', async () => {
  const request = await opened('edit');
  expect(await request.save('edit')).toEqual({ status: true });
  const { duration, is_regular, ...same } = stored;
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    `${service}/HSP-45`,
    expect.objectContaining({
      ...same,
      request_date: '01/12/2026',
      course_id: '66',
      university_id: '-1',
      from_date: '01/01/2027',
      to_date: '05/02/2028',
      is_distance: true,
      primary_key: 45,
    }),
  ]);
});

test('either day of a stored course changes its duration, and a new first day asks for the last one again', async () => {
  const request = await opened('edit');
  request.to_date = '2030-01-01';
  expect(request.duration).toBe('3 Years 0 Months ');
  request.from_date = '2028-01-01';
  expect([request.to_date, request.duration]).toEqual(['', '3 Years 0 Months ']);
  expect(await request.save('edit')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
});
