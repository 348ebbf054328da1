/*
 * Draws a remark box above a footer with two buttons and posts the remark to the url that the
 * screen hands in. An empty remark goes no further than the box. Otherwise the store's answer
 * decides: a failure leaves the form open with its message, a success runs afterNavigate, moves to
 * the given screen and shows a toast.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { UNANSWERED } from '../../../core/answers';
import { useStores } from '../../../core/stores';
import { showToast } from '../../../core/Utils';
import { useOnePress } from '../basics/useOnePress';
import { FormFooterButton } from '../forms/FormFooterButton';
import type { FieldHandle, FieldProps } from '../forms/fields';
import { together } from '../forms/useField';
import { Loader } from '../frames/Loader';
import { FloatingLabelInput } from './FloatingLabelInput';

/** Asks for a remark and withdraws or cancels the request that the form shows. */
export const WithDraw = observer((props: FieldProps<'withdraw'>) => {
  const { url, navigation, navigate, afterNavigate, successMsg, secondButton = 'Withdraw' } = props;
  const { GlobalStore } = useStores();
  const field = useRef<FieldHandle>(null);
  // With successMsg 'cancelled' the title is 'cancelled Remark' and the toast says 'Request has
  // been cancelled successfully.'; without it they fall back to 'Withdrawal' and 'withdrawn'.
  const title = `${successMsg ?? 'Withdrawal'} Remark`;

  const [submit] = useOnePress(async () => {
    const remarks = field.current?.getValue();
    if (!remarks) {
      field.current?.setError?.('Please enter the value');
      return together(() => [field.current]).focus();
    }
    const result = await GlobalStore.onSubmit(url, { remarks });
    if (!result.status) {
      // it may have arrived all the same: the list shows it then
      if (result.message === UNANSWERED) await afterNavigate?.();
      field.current?.setError?.(result.message);
      return;
    }
    // Awaited, so the screen's own work is done before the move. If it rejects, neither the
    // navigation nor the toast follows.
    await afterNavigate?.();
    navigation.navigate(navigate);
    showToast(`Request has been ${successMsg ?? 'withdrawn'} successfully.`, 'success');
  });
  return (
    <>
      <Loader loading={GlobalStore.isShowLoading} />
      <FloatingLabelInput isHeader isHeaderText={title} label={title} isNotrequire handleRef={field} />
      <FormFooterButton
        secondButton={secondButton}
        firstButtonClick={() => navigation.goBack()}
        secondButtonClick={submit}
      />
    </>
  );
});
