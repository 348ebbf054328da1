import { rowOf } from '../../../components/common/forms/rows';
import { NetworkOps } from '../../../services/NetworkOps';
import { ownRequest, stores } from '../../../workflow/workflowTesting';
import { journeyFields } from './journey';
import { NocVisaDetails } from './NocVisaDetails';

const service = 'api-er/er/v1/noc-visa';
const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 200 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const answers: Record<string, unknown> = {
  'qebcountrymaster/list': [
    { id: 1, country_name: 'India' },
    { id: 5, country_name: 'Japan' },
  ],
  'noc-visa/add-view': { data: { pass_num: 'M123' } },
  'noc-visa/45': {
    data: {
      request_details: {
        noc_visa_uniq_id: 'NV-7',
        passport_no: 'OLD',
        passport_issue_date: '2021-03-05',
        passport_expiry_date: null,
        declaration: '0',
      },
      visa_detail: [
        {
          id: 900,
          from_country_id: 77,
          from_country: 'Atlantis',
          to_country_id: 5,
          to_country: 'Japan',
          propose_from_date: '2024-01-15',
          propose_to_date: null,
          travel_from: 'Cherry trees',
          visa_on_arrival: 1,
        },
        {
          from_country_id: 5,
          from_country: 'Japan',
          to_country_id: 1,
          to_country: 'India',
          reason: 'Home',
          travel_from: 'Tokyo',
          visa_on_arrival: true,
        },
      ],
      document_name: 'ticket.pdf',
      document_path: 'x/ticket.pdf',
      image_name: 'me.png',
      image_path: 'x/me.png',
    },
  },
};

beforeEach(() => {
  get.mockImplementation(async (path) => ({
    status: 200,
    data: Object.entries(answers).find(([end]) => path.endsWith(end))?.[1],
  }));
});

test('even an empty request is sent, and the service decides', async () => {
  const visa = new NocVisaDetails(stores);
  await visa.open('add');
  expect(visa.passportNumber).toBe('M123');
  expect(await visa.save('add')).toEqual({ status: true });
  expect(post.mock.lastCall?.slice(0, 2)).toEqual([
    service,
    { issue_date: '', expire_date: '', declaration: '1', visa_details: [] },
  ]);
});

test('a picked document and a picked photo go out under their own keys', async () => {
  jest.spyOn(stores.GlobalStore, 'uploadDocumentData').mockImplementation(async (_process, { name }) => ({
    success: true,
    response: [{ base_path: `x/${name}`, filename: `1-${name}`, original_filename: name }],
  }));
  const picked = (name: string) => ({ uri: `file:///${name}`, name, type: '' });
  const visa = Object.assign(new NocVisaDetails(stores), {
    supportiveDocumentAttachment: picked('ticket.pdf'),
    uploadImageAttachement: picked('me.png'),
  });
  await visa.save('add');
  expect(post.mock.lastCall?.[1]).toMatchObject({
    document_name: 'ticket.pdf',
    document_path: 'x/ticket.pdf',
    image_name: 'me.png',
    image_path: 'x/me.png',
  });
});

test('stored journeys go back numbered anew, and stored documents stay where they are', async () => {
  const visa = new NocVisaDetails(stores);
  await visa.open('edit', ownRequest(45));
  expect(visa).toMatchObject({
    passportNumber: 'M123',
    uniqueId: 'NV-7',
    declaration: '1',
    supportiveDocumentAttachment: { path: 'x/ticket.pdf' },
    uploadImageAttachement: { path: 'x/me.png' },
  });
  expect(visa.nocVisaDetails[0]).toMatchObject({
    from_country_id: { label: 'Atlantis' },
    propose_from_date: { label: '15-01-2024' },
    reason: { name: 'Reason', label: 'Cherry trees' },
    visa_on_arrival: { label: 'Yes' },
  });
  const again = { from_country_id: 1, to_country_id: 5, reason: 'Maple trees', visa_on_arrival: '0' };
  visa.nocVisaDetails.push(rowOf(journeyFields(visa.countries), again));

  expect(await visa.save('edit')).toEqual({ status: true });
  const [path, body] = put.mock.lastCall ?? [];
  expect(path).toBe(`${service}/NV-7`);
  expect(body).toEqual({
    issue_date: '05/03/2021',
    expire_date: '',
    remarks: '',
    declaration: '1',
    primary_key: 45,
    visa_details: [
      {
        id: '0',
        from_country_id: '77',
        to_country_id: '5',
        propose_from_date: '15/01/2024',
        reason: 'Cherry trees',
        visa_on_arrival: '1',
      },
      { id: '1', from_country_id: '5', to_country_id: '1', reason: 'Home', visa_on_arrival: '1' },
      { id: '2', from_country_id: '1', to_country_id: '5', reason: 'Maple trees', visa_on_arrival: '0' },
    ],
  });
});
