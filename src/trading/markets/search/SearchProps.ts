/*
 * Props that both search screens, Search and LegacySearch, take.
 */
import { type OpenTicket } from '../lists/InstrumentListProps';

export type SearchProps = { onNavigationGoBack: () => void; navigateToTicketScreen: OpenTicket };
