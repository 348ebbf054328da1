import { screen } from '@testing-library/react-native';
import type { RootStore } from '../../RootStore';
import { NetworkOps } from '../../services/NetworkOps';
import type { RequestModel } from '../../workflow/requests/RequestModel';
import { draw, navigation, ownRequest, stores } from '../../workflow/workflowTesting';
import { BriefCaseDetails } from './briefcase/BriefCaseDetails';
import { LaptopMobileHandsetBuyBackDetails } from './buyBack/LaptopMobileHandsetBuyBackDetails';
import { LaptopMobileHandsetBuyBackFormScreen } from './buyBack/screens';
import { HandsetReimburseDetails } from './handset/HandsetReimburseDetails';
import { HandsetReimburseFormScreen } from './handset/screens';
import { LaptopReimburseDetails } from './laptop/LaptopReimburseDetails';

const dossier = (service: string, documents: Record<string, object>) =>
  Object.entries(documents).map(([type, document]) => ({
    [`${service}_document_type_id`]: type,
    ...Object.fromEntries(
      Object.entries(document).map(([key, value]) => [`${service}_dossier_${key}`, value]),
    ),
  }));

const bought = {
  bill_number: 77,
  bill_date: '2026-11-12',
  amount: 500,
  remarks: 'Tours',
  is_disclaimer: true,
};
const bill = { filename: 'bill.pdf', filepath: 'x/bill.pdf' };

let record: unknown;
const get = jest.spyOn(NetworkOps, 'get');
const put = jest.spyOn(NetworkOps, 'put');

beforeEach(() => {
  get.mockImplementation(async (path) => ({
    status: 200,
    // what was claimed already is no longer on offer
    data: path.endsWith('/7') ? record : [],
  }));
  put.mockResolvedValue({ status: 422, message: 'Claims are closed', data: { amount: ['Too much'] } });
});

interface Sent {
  Model: new (store: RootStore) => RequestModel;
  stored: unknown;
  body: object;
  /** What is given anew with each update. */
  given?: object;
}

test.each<[string, Sent]>([
  [
    'briefcase',
    {
      Model: BriefCaseDetails,
      stored: {
        0: {
          ...bought,
          subject: 'Briefcase',
          bill_Date: '12/11/2026',
          purchase_name_address: 'Leather House',
        },
        dossier: dossier('briefcase_reimbursement', {
          2675: { path: 'x/1.pdf', doc_name: 'bill.pdf', server_name: '' },
          2677: { path: 'x/letter.pdf', doc_name: null },
        }),
      },
      given: { undertaking: '1' },
      body: {
        amount: '500',
        bill_number: '77',
        is_disclaimer: '1',
        bills: { filename: 'bill.pdf', filepath: 'x/1.pdf' },
        other: { filename: 'letter.pdf', filepath: 'x/letter.pdf' },
      },
    },
  ],
  [
    'laptop',
    {
      Model: LaptopReimburseDetails,
      stored: [
        {
          ...bought,
          request_for: 1,
          request_for_name: 'Laptop',
          laptop_model: 'Swift',
          laptop_ram: 16,
          laptop_rom: 512,
          attachment: dossier('laptop_reimbursement', {
            2671: { path: 'x/bill.pdf' },
            2672: { path: 'x/paid.pdf' },
          }),
        },
      ],
      body: { request_for: 1, request_id: 7, request_uniq_id: 'OWN-7', is_disclaimer: '1', bill },
    },
  ],
  [
    'handset',
    {
      Model: HandsetReimburseDetails,
      stored: {
        List: [
          {
            ...bought,
            request_for: 1,
            buy_back_request_for: 'Mobile Handset',
            phone_model: 'Nimbus',
            phone_ram: 8,
            phone_rom: 128,
            uploadDocument: dossier('handset_data_communication', {
              2678: { path: 'x/bill.pdf' },
              2679: { path: 'x/paid.pdf' },
            }),
          },
        ],
      },
      body: { request_for: 1, amount: '500', is_disclaimer: '1', bills: bill },
    },
  ],
  [
    'buy-back',
    {
      Model: LaptopMobileHandsetBuyBackDetails,
      stored: [
        {
          ...bought,
          buy_back_request_for: 1,
          request_for_name: 'Laptop',
          attachment: [{ handset_buy_back_dossier_path: 'x/letter.pdf' }],
        },
      ],
      body: {
        request_id: 'OWN-7',
        request_uniq_id: 'OWN-7',
        attachment: { 0: { doc_name: 'letter.pdf', document_path: 'x/letter.pdf' } },
      },
    },
  ],
])(
  'a stored %s goes back whole, whatever names it lacks; a refusal is told in the words of the answer',
  async (_name, { Model, stored, given, body }) => {
    record = stored;
    const request = new Model(stores);
    await request.open('edit', { ...ownRequest(7), uniqueId: 'OWN-7' });
    Object.assign(request, given);
    expect(await request.save('edit')).toEqual({ status: false, message: 'Claims are closed' });
    expect(put.mock.lastCall?.[1]).toMatchObject(body);
  },
);

test.each([
  [HandsetReimburseFormScreen, ['Employee Name', 'Date of Birth']],
  [
    LaptopMobileHandsetBuyBackFormScreen,
    ['Employee Name', 'Date Of Birth', 'Date Of Joining QEB', 'Date Of Retirement'],
  ],
])('a form writes the captions of its employee in its own way', async (Form, captions) => {
  const day = '1990-01-31';
  Object.assign(stores.AuthStore, { empName: 'ASHA', dob: day, dateOfJoining: day, retirement_date: day });
  await draw(<Form navigation={navigation} route={{ name: 'handsetReimburseForm', params: {} }} />);
  for (const caption of captions) expect(screen.getByText(caption)).toBeTruthy();
});
