/*
 * Shows the owner of a house as lines of name and address and takes a new owner from a dialog. The
 * list lives in the bound field; the dialog hands a complete pair to `onAdd`, which writes a new
 * list and closes the dialog. The form reaches the component through its field handle: asking for
 * the value also turns on the message for a missing name. A truthy `editable` means locked here,
 * as the destructuring shows, so the finder lines then get plain labels.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { keyOf } from '../cards/keyOf';
import { FinderLine } from '../choosers/FinderLine';
import { FieldError, useFault } from '../forms/FieldError';
import { FieldGroup } from '../forms/FieldGroup';
import { FormFooterButton } from '../forms/FormFooterButton';
import type { FieldHandle, FieldProps, Owner } from '../forms/fields';
import { together, useField, useFieldHandle } from '../forms/useField';
import { Dialog } from '../frames/Dialog';
import { FloatingLabelInput } from './FloatingLabelInput';

const NAME = 'Name Of The Present Owner (Person Whose Name The Property Is Registered/Allotted';
const ADDRESS = 'Owner Address';
const ENTER = 'Enter details';
const NOBODY: Owner = { owner_name: '', owner_address: '' };

/**
 * An empty array gives undefined just as a non-array does, so an emptied stored list is not taken
 * for a list of owners.
 */
const toOwners = (stored: unknown): Owner[] | undefined =>
  Array.isArray(stored) && stored.length ? stored : undefined;

/** The owner of a leased house, typed into a dialog. A stored request may name several. */
export const AddOwner = observer((props: FieldProps<'addOwner'>) => {
  const { id, model, title, placeHolder, editable: isLocked, types = 'add' } = props;
  const seed = props.addedSelected;
  const { field, setValue } = useField<Owner[]>({ id, model, seed, empty: [NOBODY], parse: toOwners });
  const [isOpen, setOpen] = useState(false);
  const owners = field.value;
  const [isAsked, setAsked] = useState(false);
  // One name anywhere in the list is enough. An owner with a name and an empty address passes, and
  // a list holding nothing but `NOBODY` does not.
  const isMissing = !!props.require && !owners.some((owner) => owner.owner_name);
  const fault = useFault(isAsked && isMissing && 'Please enter value');
  const control = useFieldHandle(
    id,
    {
      getValue: () => {
        // The message waits for this call, while `hasError` reports a missing name even before the
        // form has asked.
        setAsked(true);
        return owners;
      },
      hasError: () => isMissing,
    },
    props.handleRef,
  );

  // With `types` at 'add' blank owners stay in the list; with another value an owner needs both
  // name and address to be shown.
  const shown = owners.filter((owner) => types === 'add' || (owner.owner_name && owner.owner_address));
  // The button to add an owner stands in the first line, so an open field always has one.
  const lines = shown.length || isLocked ? shown : [NOBODY];
  return (
    <FieldGroup title={title} name={title ?? placeHolder}>
      {lines.map((owner, position) => (
        <FinderLine
          ref={position ? undefined : control}
          fault={position ? undefined : fault}
          // the first line stays whoever it names, and its button keeps the focus
          key={position && keyOf(owner)}
          facts={[
            isLocked
              ? { label: 'Owner name', value: owner.owner_name }
              : { label: ENTER, caption: NAME, value: owner.owner_name },
            isLocked
              ? { label: ADDRESS, value: owner.owner_address }
              : { label: ENTER, caption: ADDRESS, value: owner.owner_address },
          ]}
          isLocked={isLocked}
          find={placeHolder}
          onFind={() => setOpen(true)}
          onRemove={position > 1 ? () => setValue(owners.filter((other) => other !== owner)) : undefined}
        />
      ))}
      <FieldError {...fault} />
      {isOpen && (
        <OwnerDialog
          button={owners.length > 1 ? 'Update' : 'Add Owner'}
          onClose={() => setOpen(false)}
          onAdd={(owner) => {
            // The new owner replaces the whole list: after three stored owners, one confirmed
            // dialog leaves one.
            setValue([owner]);
            setOpen(false);
          }}
        />
      )}
    </FieldGroup>
  );
});

interface DialogProps {
  button: string;
  onClose(): void;
  onAdd(owner: Owner): void;
}

function OwnerDialog({ button, onClose, onAdd }: DialogProps) {
  const name = useRef<FieldHandle>(null);
  const address = useRef<FieldHandle>(null);
  const add = () => {
    const owner_name = name.current?.getValue();
    const owner_address = address.current?.getValue();
    // Both inputs are read before either is tested. If one is empty, `onAdd` is not called, and so
    // the dialog stays open with what was typed.
    if (!owner_name || !owner_address) return together(() => [name.current, address.current]).focus();
    onAdd({ owner_name: String(owner_name), owner_address: String(owner_address) });
  };
  return (
    <Dialog isVisible title="Add owner" subtitle="You can only add 1 owner" onClose={onClose}>
      <FloatingLabelInput headerName={NAME} label={ENTER} handleRef={name} />
      <FloatingLabelInput headerName={ADDRESS} label={ENTER} handleRef={address} />
      <FormFooterButton secondButton={button} firstButtonClick={onClose} secondButtonClick={add} />
    </Dialog>
  );
}
