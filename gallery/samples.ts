/*
 * Holds the example data of the gallery: for each field type a field as it starts, with what
 * changes when it is filled and when it is locked. FieldPage lays these parts over one another,
 * FormPage takes only the starting fields, and Gallery makes one page from each key of samples.
 * The constants in front are shared between samples, so a change to one can alter several pages.
 * The mapped type of samples makes the compiler ask for an entry for each field type, and so a new
 * type cannot be forgotten.
 */
import { observable } from 'mobx';
import { Images } from '../app/assets/Images';
import type {
  FieldDescriptor,
  FieldOf,
  FieldType,
  PickerOption,
} from '../app/components/common/forms/fields';
import { documentRow } from '../app/core/documents';
import type { AppNavigation } from '../app/core/navigation';

/**
 * The parts are laid over the field in the order field, filled, locked, and a later part replaces
 * a property as a whole, without merging what is inside it. The locked attachment uses this: it
 * sets model to undefined to take away the picked file and brings the path of a stored one
 * instead.
 */
export interface Sample {
  /** The field as a form starts with it. */
  field: FieldDescriptor;
  /** What changes once it is filled. */
  filled?: object;
  /** What changes further once it is locked. */
  locked?: object;
}

/**
 * Ties the three parts to one field type, so that a property of another type is an error here,
 * while Sample stays loose enough for pages that take samples of mixed types.
 */
interface SampleOf<Type extends FieldType> extends Sample {
  field: FieldOf<Type>;
  filled?: Partial<FieldOf<Type>>;
  locked?: Partial<FieldOf<Type>>;
}

/**
 * Stands in for the navigation of the app: it writes where a press would lead to the console and
 * leaves the gallery where it is. Only goBack really moves, through the browser's history.
 */
export const navigation: AppNavigation = {
  navigate: (name) => console.log('opens', name),
  resetTo: (name) => console.log('opens', name),
  goBack: () => history.back(),
  // Never calls its listener, but still returns a function, so that callers can unsubscribe as
  // usual.
  onFocus: () => () => {},
};

/**
 * Also builds the long picker: index 0 becomes value 1 with "City 1", and index 2999 becomes value
 * 3000 with "City 3000".
 */
const option = (value: number, label: string): PickerOption => ({ value, label });
/**
 * The labels grow from short to very long, to show how a picker wraps them. For the filled state,
 * the entry at index 1 is chosen, here "Earned Leave"; moving the entries changes which one that
 * is.
 */
const leaveTypes = [
  option(1, 'Casual Leave'),
  option(2, 'Earned Leave'),
  option(3, 'Half Pay Leave on medical certificate'),
  option(4, 'Extraordinary Leave without pay and allowances, granted in continuation of other leave'),
];
/**
 * As with the leave types, index 1 is the chosen one when filled: "Official tour".
 */
const reasons = [option(1, 'Personal'), option(2, 'Official tour'), option(3, 'Others')];

/** The options with the second one chosen. */
const chosen = (options: PickerOption[]) =>
  options.map((each, index) => ({ ...each, show: index === 1, selected: index === 1 }));

/**
 * A file as it is after picking and before any upload. It sits in an observable with deep: false,
 * so MobX keeps a reference to this object and does not turn it into an observable copy.
 */
const bill = { uri: 'blob:', name: 'Bill of March.pdf', type: 'application/pdf', size: 482_000 };
/**
 * The same kind of document once it is stored: a path and a name in place of a file. Its names
 * have to be those of the field, because they are spread straight into the locked attachment.
 */
const storedBill = { path: 'samples/bill.pdf', docName: 'bill.pdf' };
const documents = [
  documentRow({ name: 'Rent agreement', path: 'samples/rent.pdf', filename: 'rent.pdf' }),
  documentRow({ name: 'Receipt for January to March', path: 'samples/receipt.pdf', filename: 'receipt.pdf' }),
];

/**
 * Builds one row as the form for adding journeys holds it: an entry for each field, under the
 * field's id. The keys place, date and fare therefore have to match the ids in the addForm sample.
 * The date has a label besides its value, and the fare is the one entry that is not required. The
 * ticket of that form has no entry here.
 */
const journey = (place: string, date: string, fare: string) => ({
  place: { id: 'place', name: 'Place of visit', value: place, require: true },
  date: { id: 'date', name: 'Date', value: date, label: date, require: true },
  fare: { id: 'fare', name: 'Fare', value: fare, require: false },
});
/**
 * Used twice: as the model of the filled addForm and as the rows of the filled addViewFooter.
 */
const journeys = [
  journey('Regional Office, Mumbai', '02-03-2025', '1250'),
  journey('Chennai', '14-03-2025', '980'),
];

/**
 * Listed without a choice in the starting state. The filled state copies them and sets isSelected
 * to !index, which is true for index 0 and false for index 1, so the first officer is selected and
 * these objects stay unchanged.
 */
const officers = [
  { id: 1, employee_id: '100102', employee_name: 'RAVI MEHTA', designation_name: 'Manager' },
  { id: 2, employee_id: '100103', employee_name: 'SUNITA RAO', designation_name: 'General Manager' },
];

/** A list as long as the staff of an office, or the cities of the country. */
export const longPicker: SampleOf<'picker'> = {
  field: {
    id: 'city',
    type: 'picker',
    name: 'City',
    placeHolder: 'Select City',
    search: true,
    data: Array.from({ length: 3000 }, (_, index) => option(index + 1, `City ${index + 1}`)),
  },
};

/** A field of every type. */
export const samples: { [Type in FieldType]: SampleOf<Type> } = {
  input: {
    field: { id: 'purpose', type: 'input', headerName: 'Purpose *', placeHolder: 'Purpose' },
    filled: { initialValue: 'Visit to the regional office for the yearly audit of accounts' },
  },
  picker: {
    field: {
      id: 'leaveType',
      type: 'picker',
      name: 'Leave Type',
      placeHolder: 'Select Leave Type',
      search: true,
      data: leaveTypes,
    },
    filled: { data: chosen(leaveTypes) },
  },
  reason: {
    field: { id: 'reason', type: 'reason', name: 'Reason', placeHolder: 'Select Reason', data: reasons },
    filled: { data: chosen(reasons) },
  },
  checkbox: {
    field: {
      id: 'undertaking',
      type: 'checkbox',
      name: 'I undertake to refund any difference between the amount admissible and the amount drawn by me.',
    },
    filled: { initialValue: '1' },
  },
  MultiRadio: {
    field: {
      id: 'residence',
      type: 'MultiRadio',
      headerName: 'Residence',
      data: [
        { name: 'Own house', value: 1 },
        { name: 'Rented', value: 2 },
        { name: 'Provided by the organisation', value: 3 },
      ],
    },
    filled: {
      data: [
        { name: 'Own house', value: 1 },
        { name: 'Rented', value: 2, selected: true },
        { name: 'Provided by the organisation', value: 3 },
      ],
    },
  },
  dateInput: {
    field: {
      id: 'date',
      type: 'dateInput',
      name: 'Date of purchase *',
      placeHolder: 'DD-MM-YYYY',
      minimumDate: '2025-01-01',
    },
    filled: { initialDate: '2025-03-02' },
  },
  from_to_date: {
    field: { id: 'period', type: 'from_to_date', fromKey: 'from', toKey: 'to', fromName: true, toName: true },
    filled: { selectedFromDate: '2025-03-02', selectedToDate: '2025-03-14' },
  },
  naitveDateInput: {
    field: {
      id: 'birthday',
      type: 'naitveDateInput',
      placeHolder: 'Date of birth',
      minimumDate: new Date(1950, 0, 1),
    },
    filled: { initialDate: new Date(1985, 2, 2) },
  },
  monthInput: {
    field: {
      id: 'month',
      type: 'monthInput',
      name: 'Month of claim',
      placeHolder: 'Select month',
      showDateFormat: 'MMMM YYYY',
    },
    filled: { initialDateValue: new Date(2025, 2, 1) },
  },
  from_to_month: {
    field: {
      id: 'months',
      type: 'from_to_month',
      fromKey: 'from',
      toKey: 'to',
      TopHeaderTitleHide: true,
      showDateFormat: 'MM/YYYY',
    },
    filled: { forPeriod: new Date(2025, 0, 1), toPeriod: new Date(2025, 2, 1) },
  },
  timeInput: {
    field: { id: 'time', type: 'timeInput', name: 'In Time *', placeHolder: 'In Time *', require: true },
    filled: { initialDate: new Date(2025, 2, 2, 9, 5) },
  },
  inOutTimePicker: {
    field: {
      id: 'recorded',
      type: 'inOutTimePicker',
      inTimeplaceHolder: 'Recorded In Time',
      outTimeplaceHolder: 'Recorded Out Time',
    },
    filled: { inTime: '09:05', outTime: '17:45' },
  },
  attachment: {
    field: { id: 'bill', type: 'attachment', headerName: 'Bill *', size: 1 },
    filled: { model: observable({ bill }, undefined, { deep: false }) },
    locked: { model: undefined, ...storedBill },
  },
  multiAttachment: {
    field: { id: 'documents', type: 'multiAttachment', headerName: 'Documents' },
    filled: { model: observable({ documents }) },
  },
  findEmp: {
    field: {
      id: 'substitute',
      type: 'findEmp',
      title: 'Link Officer In Absence',
      placeHolder: 'Find Employee',
    },
    filled: { addedSelectedEmp: [{ name: 'VENKATANARASIMHARAJUVARIPETA KRISHNAMURTHY', empCode: '100102' }] },
  },
  reportingOfficer: {
    field: {
      id: 'officer',
      type: 'reportingOfficer',
      title: 'Reporting Officer',
      placeHolder: 'Find Officer',
      model: observable({ officer: officers }),
    },
    filled: {
      model: observable({ officer: officers.map((each, index) => ({ ...each, isSelected: !index })) }),
    },
  },
  addOwner: {
    field: { id: 'owner', type: 'addOwner', title: 'Owner Details', placeHolder: 'Add Owner' },
    filled: { addedSelected: [{ owner_name: 'Meera Nair', owner_address: '14 Lake Road, Kochi 682001' }] },
  },
  addForm: {
    field: {
      id: 'journeys',
      type: 'addForm',
      title: 'Journeys',
      buttonTitle: '+ Add Journey',
      form: [
        { id: 'place', type: 'input', name: 'Place of visit', placeHolder: 'Place of visit', require: true },
        {
          id: 'date',
          type: 'dateInput',
          name: 'Date',
          placeHolder: 'DD-MM-YYYY',
          minimumDate: '2025-01-01',
          require: true,
        },
        { id: 'fare', type: 'input', name: 'Fare', placeHolder: 'Fare', keyboardType: 'numeric' },
        {
          id: 'ticket',
          type: 'attachment',
          headerName: 'Ticket',
          ErrorNotRequired: true,
          processingId: '141',
        },
      ],
    },
    filled: { model: observable({ journeys }) },
  },
  addViewFooter: {
    field: { id: 'rows', type: 'addViewFooter', title: 'Journeys so far', data: [] },
    filled: { data: journeys },
  },
  addViewTable: {
    field: { id: 'table', type: 'addViewTable', title: 'Allowances', data: [] },
    filled: {
      data: [
        { id: 1, SELECT: true, ALLOWANCE: 'Transport Allowance', AMOUNT: '3,600' },
        { id: 2, SELECT: false, ALLOWANCE: 'Washing', AMOUNT: '1,20,000' },
      ],
    },
  },
  addExpense: {
    // this type alone is open while `editable` is true
    field: { id: 'newspaper', type: 'addExpense', placeHolder: 'Add more', editable: true },
    filled: {
      model: observable({
        newspaper: {
          newspaper_name_in: 'The Morning Post',
          bill_amount_in: '450',
          for_period_in: '2025-01-01',
          to_period_in: '2025-03-01',
        },
      }),
    },
    locked: { editable: false },
  },
  View: {
    field: { type: 'View', data: [{ profileType: 'Employee Name', icon: Images.user }] },
    filled: {
      data: [
        {
          profileType: 'Employee Name',
          icon: Images.user,
          Name: 'VENKATANARASIMHARAJUVARIPETA KRISHNAMURTHY',
        },
        { profileType: 'Employee Number', icon: Images.user, Name: 100101 },
        { profileType: 'Office', icon: Images.office, Name: 'Regional Office, Mumbai' },
        { profileType: 'Email id', icon: Images.user, Name: 'krishnamurthy.venkatanarasimha@example.org' },
      ],
    },
  },
  button: {
    field: { id: 'calculate', type: 'button', placeholder: 'Calculate' },
  },
  withdraw: {
    field: { type: 'withdraw', url: 'withdraw', navigation, navigate: 'leave' },
  },
};
