import { NetworkOps } from '../../../services/NetworkOps';
import { toOption } from '../../../workflow/options';
import { stores } from '../../../workflow/workflowTesting';
import { MedicalAuthorizationDetails } from './MedicalAuthorizationDetails';

test('an authorisation shows the last document of each type, and its dates as they were written', () => {
  const document = (type: string | number, name: string) => ({
    auth_let_service_document_type_id: type,
    document_name: name,
    document_path: `x/${name}`,
  });
  const documents = [document('95', 'old.pdf'), document(96, 'internal.pdf'), document(95, 'new.pdf')];
  const record = {
    request_date: '02/03/2026',
    date_of_birth: '1962-08-14T00:00:00Z',
    is_entitled: 'true',
    documents,
  };
  expect(new MedicalAuthorizationDetails(stores, record)).toMatchObject({
    requestDate: '2026-03-02',
    memberDOB: '14-08-1962',
    isEntitled: 'Yes',
    attachment: { docName: 'new.pdf', path: 'x/new.pdf' },
    farDocument: undefined,
  });
  expect(new MedicalAuthorizationDetails(stores, {})).toMatchObject({ requestDate: '', isEntitled: 'No' });
});

test('a search and a filter replace one another', async () => {
  const get = jest.spyOn(NetworkOps, 'get').mockResolvedValue({ status: 200, data: { data: [] } });
  const { medicalAuthMss } = stores.MedicalCardStore;
  const asked = () => get.mock.lastCall?.[0].split('rowPerPage=10')[1];
  await medicalAuthMss.open();
  expect(asked()).toBe('');
  await medicalAuthMss.search('A&1');
  expect(asked()).toBe('&search=A%261');
  await medicalAuthMss.applyFilter({ from_date: '2024-03-01', status_id: toOption('Approved', 4) });
  expect(asked()).toBe('&status_id=4&from_date=01/03/2024&to_date=');
  await medicalAuthMss.search('12');
  await medicalAuthMss.search('1');
  expect(asked()).toBe('');
});
