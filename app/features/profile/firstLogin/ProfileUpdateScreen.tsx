export { NotAvailableScreen as ProfileUpdateScreen } from '../../../components/common/NotAvailableScreen';
