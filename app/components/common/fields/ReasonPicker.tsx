/*
 * Joins a reason picker and a comment box into one field with a single answer. The two inner
 * fields hand their handles to local refs, and the outer handle reads both, decides whether the
 * comment may be left out, and builds the object that the form receives.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { isEmpty } from '../../../core/bound';
import type { FieldHandle, FieldProps, PickerOption } from '../forms/fields';
import { FieldRegistry, together, useFieldHandle } from '../forms/useField';
import { useOptionList } from '../forms/useOptionList';
import { FloatingLabelInput } from './FloatingLabelInput';
import { FormPicker } from './Picker';

/** A choice of reasons with a comment, which the reason "Others" makes mandatory. */
export const ReasonPicker = observer(({ handleRef, ...props }: FieldProps<'reason'>) => {
  const { id, model, editable } = props;
  const reason = useRef<FieldHandle>(null);
  const comment = useRef<FieldHandle>(null);
  const reasons = useOptionList<PickerOption>(props);

  useFieldHandle(
    id,
    {
      // Undefined means that the answer is not complete. If 3 is the value of "Others", then 3
      // without a text puts the error under the comment and gives undefined, while 3 with "moved"
      // gives reason_id 3, the comment and isNotrequire false. Another reason passes without a
      // text, and the `comment` key is then left out.
      getValue: () => {
        const chosen = reason.current?.getValue();
        const text = comment.current?.getValue();
        if (isEmpty(chosen)) return undefined;
        const isNotrequire = reasons.find(({ value }) => value === chosen)?.label !== 'Others';
        if (text) return { reason_id: chosen, comment: text, isNotrequire };
        if (isNotrequire) return { reason_id: chosen, isNotrequire };
        comment.current?.setError?.('Please enter value.');
        return undefined;
      },
      ...together(() => [reason.current, comment.current]),
    },
    handleRef,
  );

  // The inner fields find no registry in the context, so the form meets the pair as one field
  // through the handle above. A new reason clears the comment's error, as it may not need a
  // comment.
  return (
    <FieldRegistry.Provider value={undefined}>
      <FormPicker
        {...props}
        TopHeaderTitleHide
        headerName={undefined}
        handleRef={reason}
        onChange={() => comment.current?.setError?.('')}
      />
      <FloatingLabelInput
        id="comment"
        model={model}
        label="Comment"
        editable={editable}
        isNotrequire
        handleRef={comment}
      />
    </FieldRegistry.Provider>
  );
});
