import * as Utils from '../../../core/Utils';
import { NetworkOps } from '../../../services/NetworkOps';
import { choose, chosen } from '../../../workflow/options';
import { delayAnswer, ownRequest, stores } from '../../../workflow/workflowTesting';
import { HigherStudyModelRequest } from './HigherStudyModelRequest';

const course = {
  university_id: 3,
  university_name: 'Delhi',
  from_date: '01-01-2025',
  to_date: '30-06-2026',
  is_regular: '1',
};
const permissions: Record<string, object> = {
  7: { ...course, course_type: 'Law', duration: '1 Years 5 Months ', is_distance: '0' },
  8: { ...course, course_type: 'Labour Welfare', is_regular: '0', is_distance: '1', is_part_time: '1' },
};
const stored = {
  ...course,
  course_name: 'Law',
  timing: '1 Years 5 Months ',
  is_correspondences: '0',
  ref_request_id: 7,
  ref_request_name: 'HSP-7',
  dossier_id: 31,
  document_name: 'degree.pdf',
  document_path: 'x/degree.pdf',
};

const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const toast = jest.spyOn(Utils, 'showToast').mockImplementation();

const opened = async (mode: 'add' | 'edit' | 'view', onOffer: number[]) => {
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
    const quotes = onOffer.map((id) => ({ id, permission_higher_studies_uniq_id: `HSP-${id}` }));
    if (path.endsWith('quotes')) return { status: 200, data: { data: quotes } };
    if (path.endsWith('higher-studies/45')) return { status: 200, data: [stored] };
    const permission = permissions[path.split('/').pop() ?? ''];
    return permission ? { status: 200, data: { data: permission } } : { status: 500 };
  });
  const claim = new HigherStudyModelRequest(stores);
  await claim.open(mode, mode === 'add' ? undefined : { ...ownRequest(45), uniqueId: 'HSI-45' });
  return claim;
};
const settle = () => new Promise((resolve) => setTimeout(resolve));

test('a claim takes its course over from the permission cited last, with the days as they came', async () => {
  const claim = await opened('edit', [7, 8, 9]);
  const arrive = delayAnswer();
  choose(claim.ref_request_id, 9);
  choose(claim.ref_request_id, 8);
  await settle();
  await arrive({ status: 200, data: { data: permissions[7] } });
  expect(claim.multiRadio.map(({ selected }) => selected)).toEqual([false, true]);
  expect(await claim.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    'api-cnb/cb/v1/higher-studies/HSI-45',
    expect.objectContaining({
      ref_request_id: 8,
      course_name: 'Labour Welfare',
      university_id: 3,
      from_date: '01-01-2025',
      to_date: '30-06-2026',
      is_correspondences: '1',
      is_regular: '0',
      is_full_time: 0,
      is_part_time: '1',
      document_name: 'degree.pdf',
      document_path: 'x/degree.pdf',
      dossier_id: 31,
    }),
  ]);
});

test('a permission whose course cannot be had is not cited', async () => {
  const claim = await opened('add', [7, 9]);
  choose(claim.ref_request_id, 9);
  await settle();
  expect(toast).toHaveBeenCalledWith('Something went wrong');
  expect(await claim.save('add')).toEqual({ status: false, message: 'Please select Request Id' });
  choose(claim.ref_request_id, 7);
  await settle();
  expect(claim.course_name).toBe('Law');
  expect(await claim.save('add')).toEqual({ status: false, message: 'Please Upload Document' });
});

test('a permission that is no longer on offer is shown, but must be replaced in a change', async () => {
  expect(chosen((await opened('view', [8])).ref_request_id)?.label).toBe('HSP-7');
  const claim = await opened('edit', [8]);
  expect(await claim.save('edit')).toEqual({ status: false, message: 'Please select Request Id' });
});
