import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useRef } from 'react';
import { Picker } from '../../components/common/fields/Picker';
import type { FieldHandle } from '../../components/common/forms/fields';
import type { SupplementProps } from '../../workflow/approval/decision';
import { choose, toOption } from '../../workflow/options';

interface Props extends SupplementProps {
  /** The answer that the request holds; without one it is "No". */
  answer: unknown;
  /** Called after the decision, whatever its outcome. */
  send(answer: 0 | 1): Promise<unknown>;
}

export const CasteInput = observer(({ answer, send, handleRef }: Props) => {
  const field = useRef<FieldHandle>(null);
  const options = [toOption('Yes', 1), toOption('No', 0)];
  choose(options, answer || 0);

  useImperativeHandle(handleRef, () => ({
    check() {
      const isDisputed = field.current?.getValue() === 1;
      return { after: () => send(isDisputed ? 1 : 0) };
    },
  }));

  return (
    <Picker
      name="Caste"
      headerName="Any Caste Dispute"
      placeHolder="Any Caste Dispute"
      TopHeaderTitleHide
      data={options}
      handleRef={field}
    />
  );
});
