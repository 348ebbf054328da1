import { useRef } from 'react';
import { readBound, writeBound } from '../../../core/bound';
import type { FieldEvents, FieldHandle, FieldProps } from '../forms/fields';
import { FieldRegistry, useFieldHandle } from '../forms/useField';
import { FloatingLabelInput } from './FloatingLabelInput';
import { FormPicker } from './Picker';

type Props = FieldProps<'reason'> & Pick<FieldEvents, 'onSubmit'>;

/** A choice of reasons with a comment, which the reason "Others" makes mandatory. */
export function ReasonPicker({ handleRef, pickerRefId, inputRefId, ...props }: Props) {
  const { id, model, editable } = props;
  const reason = useRef<FieldHandle>(null);
  const comment = useRef<FieldHandle>(null);

  useFieldHandle(
    id,
    {
      getValue: () => {
        const chosen = reason.current?.getValueAdd?.();
        const text = comment.current?.getValue();
        if (!chosen || !('label' in chosen)) return undefined;
        const isNotrequire = chosen.label !== 'Others';
        if (text) return { reason_id: chosen.value, comment: text, isNotrequire };
        if (isNotrequire) return { reason_id: chosen.value, isNotrequire };
        comment.current?.setError?.('Please enter value.');
        return undefined;
      },
      hasError: () => [reason, comment].some((part) => part.current?.hasError?.()),
    },
    handleRef,
  );

  return (
    <FieldRegistry.Provider value={undefined}>
      <FormPicker
        {...props}
        TopHeaderTitleHide
        headerName={undefined}
        handleRef={(handle) => {
          reason.current = handle;
        }}
        onChange={() => {
          comment.current?.setError?.('');
          writeBound(model, pickerRefId, readBound(model, id));
        }}
      />
      <FloatingLabelInput
        id="comment"
        model={model}
        label="Comment"
        editable={editable}
        isNotrequire
        handleRef={(handle) => {
          comment.current = handle;
        }}
        onChange={(text) => writeBound(model, inputRefId, text)}
      />
    </FieldRegistry.Provider>
  );
}
