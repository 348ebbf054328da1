/*
 * Draws the approval footer for tests and offers the gestures and readings they share. Importing
 * it spies on NetworkOps.post and registers a beforeEach in the importing test file, so each test
 * starts without recorded calls and with answers that accept. drawFooter builds the row for a
 * role, the gestures act on what is on the screen, and posted and body tell what was sent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { open, press } from '../../components/common/forms/fieldTesting';
import type { Envelope } from '../../core/answers';
import { NetworkOps } from '../../services/NetworkOps';
import { toOption } from '../options';
import type { RequestRow } from '../requests/rows';
import { draw, navigation } from '../workflowTesting';
import { type ApprovalDescription, ApprovalFooter } from './ApprovalFooter';

/* What a manager does in the panel of a request, and what is sent then. */

export const post = jest.spyOn(NetworkOps, 'post');
export const send = jest.fn<Promise<Envelope>, unknown[]>();

/** The last part of each path that was posted to. */
export const posted = () => post.mock.calls.map(([path]) => path.split('/').pop());
/**
 * Undefined as long as nothing has been posted.
 */
export const body = () => post.mock.lastCall?.[1];

beforeEach(() => {
  // Forgets the calls but keeps the mocked answers, so these are set again below to undo a refusal
  // from the test before.
  jest.clearAllMocks();
  post.mockResolvedValue({ status: 200, message: 'Done' });
  send.mockResolvedValue({ status: 200 });
});

/**
 * Each entry is spread over the row's defaults. The explicit undefined of `unknown` therefore
 * replaces `can_dispatch: false`.
 */
const ROLES = {
  reviewer: { access: 'REVIEW' },
  approver: { access: 'APPROVE', postFacto: true },
  dispatch: { access: 'APPROVE', can_dispatch: true, dispatchData: [toOption('NEHA JOSHI', 5005)] },
  nobody: { access: 'VIEW', addReviewer: true },
  unknown: { access: 'REVIEW', can_dispatch: undefined, hasNoAccess: true },
};

/** Draws the panel for a manager in a role, with the details of a request. */
export async function drawFooter(role: keyof typeof ROLES, approval: ApprovalDescription = {}, details = {}) {
  // Observable, so that the footer is drawn again when loading the access changes the row.
  const row: RequestRow = observable({
    id: 7,
    process_id: '172',
    uniqueId: 'GN-7',
    requestDate: '',
    show: true,
    details,
    raw: {},
    can_dispatch: false,
    ...ROLES[role],
  });
  const footer = { row, approval, workflow: 'gift', navigation };
  await draw(<ApprovalFooter {...footer} />);
}

/**
 * Marking the option is not enough; Submit confirms it.
 */
export function choose(picker: string, option: string) {
  open(picker);
  fireEvent.press(screen.getByRole('radio', { name: option }));
  press('Submit');
}
/**
 * The pattern fits the label of each role, such as Dispatch Remarks and Approver Remarks.
 */
export const remark = (text = 'In order') => fireEvent.changeText(screen.getByLabelText(/Remarks$/), text);
/**
 * The async act lets the promises behind the press go on before the test looks at the result.
 */
export const decide = (button: string) => act(async () => press(button));
export const shows = (text: string | RegExp) => expect(screen.getByText(text)).toBeTruthy();
