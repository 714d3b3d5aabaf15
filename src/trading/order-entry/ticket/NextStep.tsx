import { StyleSheet } from 'react-native';
import { useStore } from 'zustand';
import { GridBasis, Text, TextAlign, TextSize, TextVariant, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { waitsForMarket } from './orderFaults';
import { type TicketForm } from './TicketFormState';

type Props = { formStore$: TicketForm; symbol: string; isSending: boolean };

/** Says what the side buttons do next, or why they do nothing: one button first chooses, then confirms. */
export function NextStep({ formStore$, symbol, isSending }: Props) {
  const { lang } = useLocale();
  const { closeOnly } = useAccount();
  const isMarketOpen = useIsMarketOpen(symbol);
  const text = useStore(formStore$, (form) => {
    if (closeOnly) return lang('account_close_only');
    if (isSending) return lang('ticket_sending');
    if (!form.selectedSide) return lang('ticket_choose_side');
    if (waitsForMarket(form, isMarketOpen)) return lang('submit_market_closed');
    if (!form.amount) return lang('ticket_enter_volume');
    return lang('ticket_press_again', { side: lang(form.selectedSide).toUpperCase() });
  });
  return (
    <Text
      role="status"
      size={TextSize.size13}
      variant={TextVariant.Secondary}
      align={TextAlign.Center}
      style={styles.text}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: 1.5 * GridBasis } });
