import { act, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { press } from '../components/common/forms/fieldTesting';
import type { ScreenProps } from '../core/navigation';
import { NetworkOps } from '../services/NetworkOps';
import { ServiceEnum } from '../services/ServiceEnum';
import type { RequestModel } from '../workflow/requests/RequestModel';
import { draw, navigation, stores } from '../workflow/workflowTesting';
import { BenevolentModelDetails } from './benevolent/BenevolentModelDetails';
import { BenevolentFormScreen } from './benevolent/screens';
import { HouseEssModel } from './houseLease/HouseEssModel';
import { HouseLeaseFormScreen } from './houseLease/screens';
import { MedicakAllowanceDetails } from './medicalAllowance/MedicakAllowanceDetails';
import { MedicalAllowanceFormScreen } from './medicalAllowance/screens';
import { MovableEssModel } from './property/movableReturn/MovableEssModel';
import { MovablePropertyFormScreen } from './property/movableReturn/screens';
import { NewspaperClaimModel } from './reimbursement/newspaper/NewspaperClaimModel';
import { NewspaperReimburseFormScreen } from './reimbursement/newspaper/screens';

/** What the services tell of the employee beside the details. */
const particulars: [path: string, data: object][] = [
  [ServiceEnum.GetMyProfile, { bank: { account_number: '320188445001' } }],
  [ServiceEnum.EmployeeList, { joining_mode_name: 'Direct', marital_title: 'Married' }],
  [
    ServiceEnum.HouseEmpDetails,
    {
      data: [
        {
          grade_name: 'E-4',
          pay_grade_id: 4,
          city_class_id: 2,
          lease_amount: 5250,
          basic_start: 1,
          basic_end: 9,
        },
      ],
    },
  ],
];

const forms: [Model: { prototype: RequestModel }, Form: ComponentType<ScreenProps>, sent: object][] = [
  [BenevolentModelDetails, BenevolentFormScreen, { appointment_type: 'Direct', bank_acc_no: '320188445001' }],
  [NewspaperClaimModel, NewspaperReimburseFormScreen, { grade: 'E-4' }],
  [HouseEssModel, HouseLeaseFormScreen, { city_class_id: 2, pay_grade_id: 4, lease_amount: 5250 }],
  [MedicakAllowanceDetails, MedicalAllowanceFormScreen, { marital_status_in: 'Married' }],
  [MovableEssModel, MovablePropertyFormScreen, { pay_scale: '1 - 9' }],
];

test.each(forms)(
  '%p opens once it knows its employee, and sends what it knows',
  async (Model, Form, sent) => {
    stores.reset();
    jest.spyOn(console, 'error').mockImplementation();
    const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 200, data: {} });
    let isFailing = true;
    jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
      const [, data] = particulars.find(([service]) => path.startsWith(service)) ?? [];
      if (data && isFailing) return { status: 500 };
      return { status: 200, data: data ?? [{ id: 1 }] };
    });
    const start = jest.spyOn(Model.prototype, 'start');
    await draw(<Form navigation={navigation} route={{ name: 'dashBoard', params: { type: 'add' } }} />);
    expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();

    isFailing = false;
    await act(async () => press('Try again'));
    expect(screen.getByRole('button', { name: 'Submit' })).toBeTruthy();
    const [request] = start.mock.contexts;
    await Reflect.get(Object(request), 'send').call(request, 'add');
    expect(post.mock.lastCall?.[1]).toMatchObject(sent);
  },
);
