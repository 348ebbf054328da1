import { RootStore } from '../../RootStore';
import { NetworkOps } from '../../services/NetworkOps';
import { ACTIVE_HOST, ServiceEnum } from '../../services/ServiceEnum';
import { choose, toOption } from '../../workflow/options';
import { ownRequest, stores } from '../../workflow/workflowTesting';
import { declarationOf } from './employee';
import { ImmovableReturn } from './immovableReturn/ImmovableReturn';
import { MovableEssModel } from './movableReturn/MovableEssModel';

jest.spyOn(stores.AuthStore, 'getParticulars').mockResolvedValue(true);
const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 200 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const refused = (message: string) => ({ status: false, message });
const attachment = { docName: 'offer.pdf', path: 'x/offer.pdf' };

const employee = {
  employee_master_id: 5001,
  office_type_id: 1,
  office_type_name: 'Head Office',
  office_id: 11,
  office_name: 'New Delhi',
  category_id: 1,
  category_name: 'General',
  division_id: 21,
  division_name: 'Human Resources',
  designation_id: 35,
  employee_name: 'ASHA VERMA',
  designation_name: 'Manager',
  pay_scale: '40000 - 140000',
  present_pay: 40000,
};

/** The same as the session has it. */
const signedIn = {
  empMasterId: 5001,
  officeTypeId: 1,
  officeTypeName: 'Head Office',
  office_id: 11,
  office: 'New Delhi',
  category_id: 1,
  category_title: 'General',
  division_id: 21,
  division: 'Human Resources',
  designation_id: 35,
  empName: 'ASHA VERMA',
  designationName: 'Manager',
  payOfScale: '40000 - 140000',
  basic_salary: 40000,
};

beforeEach(() => {
  post.mockClear();
  Object.assign(stores.AuthStore, signedIn);
});

const movable = {
  purpose: 'Intimation',
  is_acquired: 'Acquired',
  Probable_disposal_date: 'May',
  probate_already_acquired: 'No',
  property_description: 'Scooter',
  Probable_disposal_purchase: 'Purchase',
  sale_purchase_price: '0',
  finance_source: 'Savings',
  sanction_for_disposal: 'No',
  name_address: 'City Motors',
  sanction_gift: 'No',
  other_factor: 'None',
  remark: 'None',
};

describe('a movable return', () => {
  const filled = async (root = stores) => {
    const request = new MovableEssModel(root);
    await request.open('add');
    return Object.assign(request, movable, { declare_1: '1', attachment });
  };

  test.each([
    ['an unticked declaration', { declare_1: '0', purpose: '' }, 'Please fill Mandatory fields'],
    ['an empty answer', { purpose: '', attachment: undefined }, 'Please Fill all the value.'],
    ['a missing document, which its field asks for', { attachment: undefined }, ''],
  ])('is stopped by %s', async (_name, gap, message) => {
    expect(await Object.assign(await filled(), gap).save('add')).toEqual(refused(message));
    expect(post).not.toHaveBeenCalled();
  });

  test('takes particulars of the employee that come after the form has opened', async () => {
    stores.AuthStore.division = '';
    const request = await filled();
    expect(await request.save('add')).toEqual(refused('Please Fill all the value.'));
    stores.AuthStore.division = employee.division_name;
    expect(await request.save('add')).toEqual({ status: true });
    const [path, body] = post.mock.lastCall ?? [];
    expect(path).toBe('api-er/er/v1/movable-property');
    expect(body).toEqual({
      ...employee,
      ...movable,
      request_date: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
      movable_request_type_id: 'Movable Property',
      acquisition_date: 'May',
      model_of_acquisition: 'Purchase',
      declare_1: 1,
      declaration_1: '1',
      declaration_2: '1',
      document_name: 'offer.pdf',
      document_path: 'x/offer.pdf',
      document_server_name: ACTIVE_HOST,
    });
  });

  test.each([
    ['half a pay scale', { status: 200, data: { data: [{ basic_start: 40000, basic_end: null }] } }, '40000'],
    ['no pay scale', { status: 200, data: { data: [] } }, undefined],
    ['no housing', { status: 404 }, undefined],
  ])('goes out for an employee with %s', async (_name, housing, pay_scale) => {
    const newcomer = new RootStore();
    Object.assign(newcomer.AuthStore, signedIn, { payOfScale: undefined });
    get.mockImplementation(async (path) =>
      path === ServiceEnum.HouseEmpDetails ? housing : { status: 200, data: {} },
    );
    expect(await (await filled(newcomer)).save('add')).toEqual({ status: true });
    expect(post.mock.lastCall?.[1]).toMatchObject({ pay_scale });
  });

  test('goes back as an update with its stored document and ids', async () => {
    const stored = {
      ...movable,
      declare_1: '1',
      dossier_id: '77',
      declare_movable_dossier_doc_name: 'old.pdf',
      declare_movable_dossier_path: 'x/old.pdf',
    };
    get.mockResolvedValueOnce({ status: 200, data: [stored] });
    const request = new MovableEssModel(stores);
    await request.open('edit', { ...ownRequest(7), uniqueId: 'MP-7' });
    expect(await request.save('edit')).toEqual({ status: true });
    const [path, body] = put.mock.lastCall ?? [];
    expect(path).toBe('api-er/er/v1/movable-property');
    expect(body).toMatchObject({
      dossier_id: 77,
      declare_movable_uniq_id: 'MP-7',
      initiator_document: 1,
      document_name: 'old.pdf',
    });
    expect(body).not.toHaveProperty('acquisition_date');
    expect(body).not.toHaveProperty('model_of_acquisition');
  });
});

describe('an immovable return', () => {
  const answers = {
    purpose: 'Intimation',
    is_acquired: 'Acquired',
    location_detail: 'Dwarka',
    property_description: 'Flat',
    hold_type_id: '2',
    hold_type_comment: 'Shared',
    applicant_share: 'Half',
    exclusive_transaction: 'No',
    sale_purchase_price: '65',
    finance_source: '3',
    finance_source_comment: 'A fund',
    personal_saving: '1',
    other_source: 'No',
    sanction_for_disposal: 'No',
    name_address: 'Dwarka Homes',
    party_related: 'No',
    previous_official_dealing: 'No',
    transaction_arrangement: 'Advertisement',
    sanction_43: 'No',
    other_factor: 'None',
    dossier_id: 77,
  };
  const stored = {
    ...answers,
    probate_date: '01-02-2027',
    acquisition_mode_id: 0,
    declare_immovable_dossier_doc_name: 'old.pdf',
    declare_immovable_dossier_path: 'x/old.pdf',
    declare_immovable_dossier_server_name: 'https://old.example',
  };
  const opened = async () => {
    get.mockResolvedValueOnce({ status: 200, data: [stored] });
    const request = new ImmovableReturn(stores);
    await request.open('edit', { ...ownRequest(7), uniqueId: 'IP-7' });
    return request;
  };

  test.each([
    ['an unticked declaration', {}],
    ['an empty answer', { declare_1: '1', party_related: '' }],
    ['"Others" without a text', { declare_1: '1', finance_source_comment: '' }],
  ])('is stopped by %s', async (_name, gap) => {
    put.mockClear();
    const request = Object.assign(await opened(), gap);
    expect(await request.save('edit')).toEqual(refused('Please fill Mandatory fields'));
    expect(put).not.toHaveBeenCalled();
  });

  test('asks a new one for its document first', async () => {
    const request = new ImmovableReturn(stores);
    await request.open('add');
    expect(await request.save('add')).toEqual(refused('Please Upload Document'));
  });

  test('sends the codes chosen, and a text only with "Others"', async () => {
    const request = Object.assign(await opened(), { declare_1: '1' });
    const options = ['0', '1', '2', '3'].map((code) => toOption(code, code));
    choose(options, '1');
    Object.assign(request, { finance_source: options });
    expect(await request.save('edit')).toEqual({ status: true });
    const [path, body] = put.mock.lastCall ?? [];
    expect(path).toBe('api-er/er/v1/im-movable-property');
    expect(body).toEqual({
      ...employee,
      ...answers,
      request_date: expect.any(String),
      movable_request_type_id: 'Immovable Property',
      probate_date: '2027-02-01',
      acquisition_mode: '0',
      finance_source: '1',
      finance_source_comment: '',
      declare_1: '1',
      declaration_1: '1',
      declare_immovable_uniq_id: 'IP-7',
      document_name: 'old.pdf',
      document_path: 'x/old.pdf',
      document_server_name: 'https://old.example',
      initiator_document: 1,
    });
  });
});

test.each([
  ['$& <SDWO>', 'RAM', 'I $& <SDWO> S/D/W/O. RAM'],
  ['ASHA', undefined, 'I ASHA S/D/W/O. '],
])('a declaration of %s names the father %s', (empName, fatherName, text) => {
  Object.assign(stores.AuthStore, { empName, fatherName });
  expect(declarationOf(stores.AuthStore, 'I <EMP_NAME> S/D/W/O. <SDWO>')).toBe(text);
});
