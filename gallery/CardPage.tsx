/*
 * Shows request cards and the two screens that can stand in their place, EmptyScreen and
 * LoadFailed, with fixed data and no store or request. Card joins a DetailsCard, which has the
 * head, to a CardGrid, which has the details, and keeps for itself whether it is open. The same
 * head and navigation go to each card, so differences on the page come from the items and from the
 * manager's view.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type CardDetailItem, CardGrid } from '../app/components/common/cards/CardGrid';
import { DetailsCard } from '../app/components/common/cards/DetailsCard';
import { EmptyScreen } from '../app/components/common/cards/EmptyScreen';
import { LoadFailed } from '../app/components/common/cards/LoadFailed';
import { navigation } from './samples';

/**
 * Long values on purpose: the id and the name show how a narrow screen wraps or cuts them.
 */
const head = {
  secondaryKey: 'Request ID: ',
  secondaryValue: 'LTC-HOMETOWN-2025-000041',
  primaryKey: 'Request Date: ',
  primaryValue: '02-03-2025',
  employeeKey: 'Employee Name',
  employeeValue: 'VENKATANARASIMHARAJUVARIPETA KRISHNAMURTHY',
  employeeIdKey: 'Employee ID',
  employeeIdValue: '100101',
};

const filled: CardDetailItem[] = [
  { type: 'textKey', name: 'Designation', value: 'Deputy General Manager' },
  { type: 'textKey', name: 'Email id', value: 'krishnamurthy.venkatanarasimha@example.org' },
  { type: 'textKey', name: 'Amount', value: '1,25,000' },
  {
    type: 'textKey',
    name: 'Purpose',
    value: 'Visit to the hometown with the family during the school holidays',
    width: '100%',
  },
  { type: 'attachment', name: 'Document', value: 'samples/ticket.pdf', docName: 'ticket.pdf' },
  { type: 'status', name: 'Status', value: 'Pending With Approver' },
  { type: 'viewEdit', name: '', access: 'EDIT' },
];

/**
 * Items without their values, to show what a card puts there instead. The amount of 0 is
 * different: it is a value, and a plain test for truth would take it for a missing one.
 */
const missing: CardDetailItem[] = [
  { type: 'textKey', name: 'Designation' },
  { type: 'textKey', name: 'Amount', value: 0 },
  { type: 'attachment', name: 'Document' },
  { type: 'status', name: 'Status' },
  { type: 'viewEdit', name: '' },
];

/** Request cards, and what stands in their place. */
export function CardPage() {
  // Three cards: closed, open as the manager sees it, and open with the values missing.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View role="list">
        <Card items={filled} />
        <Card items={filled} isOpen isManager />
        <Card items={missing} isOpen />
      </View>
      <EmptyScreen name="leave" type="Ess" navigation={navigation} />
      <LoadFailed onRetry={() => {}} />
    </ScrollView>
  );
}

interface CardProps {
  items: CardDetailItem[];
  isOpen?: boolean;
  /** As the manager sees it, with the employee's name. */
  isManager?: boolean;
}

function Card({ items, isOpen = false, isManager }: CardProps) {
  // isOpen only sets the start. From then on the card's own state decides, and each press turns it
  // round.
  const [show, setShow] = useState(isOpen);
  return (
    <View role="listitem">
      <DetailsCard inActive={head} show={show} employeeInfo={isManager} onPress={() => setShow(!show)}>
        {show && (
          <CardGrid
            items={items}
            type={isManager ? 'Mss' : 'Ess'}
            listData={head}
            feature="leave"
            navigation={navigation}
          />
        )}
      </DetailsCard>
    </View>
  );
}

const styles = StyleSheet.create({ page: { paddingBottom: 96 } });
