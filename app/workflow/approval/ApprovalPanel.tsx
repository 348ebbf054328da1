/*
 * Draws the fields and buttons with which a manager decides on a request, and turns a press into
 * one checked Decision. PARTS supplies the texts and the two main actions of the role, and each
 * deciding button passes its action to `decide`. That function reads the fields through their
 * handles instead of React state, marks the gaps together, and calls onDecide only when no field
 * reports an error and the documents are finished. A supplement drawn by the caller joins in
 * through a handle of its own, and what its check returns travels beside the decision.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '../../components/common/basics/Button';
import { useOnePress } from '../../components/common/basics/useOnePress';
import { FloatingLabelInput } from '../../components/common/fields/FloatingLabelInput';
import { MultiAttachmentForm } from '../../components/common/fields/MultiAttachmentForm';
import { Picker } from '../../components/common/fields/Picker';
import type { FieldHandle } from '../../components/common/forms/fields';
import { together } from '../../components/common/forms/useField';
import type { NamedDocument } from '../../core/documents';
import type { AppNavigation } from '../../core/navigation';
import { strings } from '../../core/strings';
import { palette, spacing } from '../../core/theme';
import type { RequestRow } from '../requests/rows';
import type {
  ActiveRole,
  ApprovalAction,
  ApprovalRole,
  Decision,
  Supplement,
  SupplementHandle,
  SupplementProps,
} from './decision';

/**
 * The texts and main buttons of one role. `forward` is drawn for each role that decides; `back`
 * can be left out by hideRevert, except for an approver.
 */
interface Part {
  remarks: string;
  noRemarks: string;
  back: { text: string; action: ApprovalAction };
  forward: { text: string; action: ApprovalAction };
}

/**
 * Shared by reviewers and dispatchers. `as const` keeps the action a literal; as a plain string it
 * would not fit ApprovalAction.
 */
const revert = { text: 'Revert', action: 'revert' } as const;

/** What each role reads and may do. The texts differ in their blanks, and so they are shown. */
const PARTS: Record<ActiveRole, Part> = {
  reviewer: {
    remarks: ' Remarks',
    noRemarks: 'Please enter  remarks',
    back: revert,
    forward: { text: 'Review', action: 'reviewer' },
  },
  dispatch: {
    remarks: 'Dispatch Remarks',
    noRemarks: 'Please enter dispatcher remarks',
    back: revert,
    forward: { text: 'Dispatch', action: 'dispatch' },
  },
  approver: {
    remarks: 'Approver Remarks',
    noRemarks: 'Please enter approver remarks',
    back: { text: 'Reject', action: 'reject' },
    forward: { text: 'Approve', action: 'approve' },
  },
};

interface Props {
  row: RequestRow;
  role: ApprovalRole;
  workflow: string;
  navigation: AppNavigation;
  /** The manager may attach documents. */
  documents?: boolean;
  /**
   * Has no effect on an approver, whose Reject button stays.
   */
  hideRevert?: boolean;
  /** The messages for missing remarks, where they are not the common ones. */
  noRemarks?: Partial<Record<ActiveRole, string>>;
  /** Draws an input of its own. */
  supplement?(props: SupplementProps): ReactNode;
  /**
   * The second argument is what the supplement's check returned, or an empty object when no
   * supplement is drawn.
   */
  onDecide(decision: Decision, supplement: Supplement): Promise<unknown>;
  /** Drawn above the panel. */
  children?: ReactNode;
}

/** Where a manager decides on a request. What was typed stays until a decision has been accepted. */
export const ApprovalPanel = observer((props: Props) => {
  const { row, role, workflow, navigation, onDecide } = props;
  // These handles are null while their part is not drawn, such as the picker outside dispatch, so
  // each use below allows for null.
  const remarks = useRef<FieldHandle>(null);
  const target = useRef<FieldHandle>(null);
  const documents = useRef<FieldHandle>(null);
  const supplement = useRef<SupplementHandle>(null);
  // The user's text size widens the buttons' minimum: 108 at scale 1, 216 at scale 2. Two buttons
  // that no longer fit side by side wrap onto two lines.
  const { fontScale } = useWindowDimensions();

  const [decide] = useOnePress(async (action: ApprovalAction) => {
    // The hooks run before the early return below, so this function exists for an initiator too.
    // The test also narrows the role to one that PARTS knows.
    if (role === 'initiator') return;
    // The check depends on the action: an amount is demanded for a grant, not for a rejection. It
    // must run before hasError, which sees the message it sets. A `before` step in the result is
    // only handed on, not run here.
    const along = supplement.current?.check(action) ?? {};
    // Called for its check, not its value: a document with a name but no file shows its message
    // together with those of the other fields.
    documents.current?.getValue();
    const text = remarks.current?.getValue();
    // The caller's message for this role goes before the common one in PARTS.
    if (!text) remarks.current?.setError?.(props.noRemarks?.[role] ?? PARTS[role].noRemarks);
    // The picker is read only for a dispatch, so a dispatcher can revert without choosing anybody.
    const dispatchTo = action === 'dispatch' ? target.current?.getValue() : undefined;
    // Clears what an earlier press of Dispatch left on the picker. Otherwise hasError would go on
    // blocking Revert, which needs no employee.
    if (action !== 'dispatch') target.current?.setError?.('');
    // The handles stand in the order in which their parts are drawn, from the supplement down to
    // the picker.
    const fields = together(() => [supplement.current, documents.current, remarks.current, target.current]);
    if (fields.hasError()) return fields.focus();
    // Only an outcome of exactly false stops the decision. Without a documents form the result is
    // undefined, and the decision goes on.
    if ((await documents.current?.finish?.()) === false) return;
    // Built after `finish`, so the documents are read again in the state in which it left them,
    // not as they were at the first check.
    const decision: Decision = {
      action,
      remarks: String(text),
      dispatchTo: dispatchTo as Decision['dispatchTo'],
      documents: (documents.current?.getValue() ?? []) as NamedDocument[],
    };
    // Awaited, so that the press lasts until the decision is answered and another press in the
    // meantime is ignored.
    await onDecide(decision, along);
  });

  // Stands below the hooks, because React needs the same hooks in the same order at each render.
  if (role === 'initiator') return null;
  const part = PARTS[role];
  const isApprover = role === 'approver';
  // large words need a line of their own
  const half = [styles.half, { minWidth: 108 * fontScale }];
  // Post Facto goes through `decide` like the main buttons, so it needs remarks and a valid
  // supplement as well. Selective Revert, the history and Add Reviewer only navigate and check
  // nothing.
  return (
    <>
      {props.children}
      <View style={styles.panel}>
        {props.supplement?.({ row, role, handleRef: supplement })}
        {props.documents && <MultiAttachmentForm handleRef={documents} />}
        <FloatingLabelInput placeHolder={part.remarks} maxLength={100} handleRef={remarks} />
        {role === 'dispatch' && (
          <Picker
            id="dispatchData"
            model={row}
            name="Dispatch"
            headerName="Dispatch To"
            placeHolder="Dispatch To"
            data={[]}
            TopHeaderTitleHide
            handleRef={target}
          />
        )}
        <View style={styles.buttons}>
          {(isApprover || !props.hideRevert) && (
            <Button
              preset="action"
              text={part.back.text}
              onPress={() => decide(part.back.action)}
              style={[half, isApprover ? styles.reject : styles.revert]}
            />
          )}
          <Button
            preset="action"
            text={part.forward.text}
            onPress={() => decide(part.forward.action)}
            style={half}
          />
        </View>
        {(row.selectiveRevert || row.postFacto) && (
          <View style={styles.buttons}>
            {row.selectiveRevert && (
              <Button
                preset="outline"
                text="Selective Revert"
                onPress={() => navigation.navigate('leaveRevert', { data: row, name: workflow })}
                style={half}
              />
            )}
            {row.postFacto && (
              <Button preset="outline" text="Post Facto" onPress={() => decide('postFacto')} style={half} />
            )}
          </View>
        )}
        <View style={styles.links}>
          <Button
            preset="link"
            text={strings.Common.ActionHistory}
            textStyle={styles.link}
            style={styles.linkArea}
            onPress={() => navigation.navigate('actionHistory', { data: row, type: workflow })}
          />
          {row.addReviewer && (
            <Button
              preset="link"
              text="Add Reviewer"
              textStyle={styles.link}
              style={styles.linkArea}
              onPress={() => navigation.navigate('AddReviewer', { item: row, type: workflow })}
            />
          )}
        </View>
      </View>
    </>
  );
});

/**
 * `half` starts from no width and grows, so two buttons share a row equally. Its maxWidth keeps a
 * button widened by large text inside the panel.
 */
const styles = StyleSheet.create({
  panel: {
    borderTopColor: palette.borderGrey,
    borderTopWidth: 1,
    padding: spacing[4],
    paddingTop: 0,
  },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing[3], marginTop: spacing[4] },
  half: { flexBasis: 0, flexGrow: 1, maxWidth: '100%', paddingHorizontal: spacing[2] },
  reject: { backgroundColor: palette.mediumRed },
  revert: { backgroundColor: palette.textColor },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', marginTop: spacing[3] },
  linkArea: { minHeight: 44, paddingHorizontal: spacing[2] },
  link: { color: palette.textColor, fontSize: 14, textDecorationLine: 'underline' },
});
