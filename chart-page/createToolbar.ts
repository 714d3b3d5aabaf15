/*
 * Builds a header with one button per chart interval and, if a close handler is given, the
 * instrument's name and a close button. A click only reports the chosen interval. The caller has
 * to pass the selection back through the returned functions for the buttons to show it.
 */
import { createIntervalLabel } from '../src/trading/chart-news-calendar/chart/messages/createIntervalLabel';
import { type CandlesInterval } from '../src/trading/data/enumerations/candles';
import { type ChartLabels } from './chartLabels';

type ToolbarOptions = {
  labels: ChartLabels;
  onInterval: (interval: CandlesInterval) => void;
  /**
   * Omitted if the app shows its own header above the page. The toolbar then has no close button and no instrument
   * name.
   */
  onClose?: () => void;
};

/** Creates the toolbar of the full-screen chart. */
export function createToolbar(container: HTMLElement, { labels, onInterval, onClose }: ToolbarOptions) {
  const bar = document.createElement('header');
  const name = document.createElement('h1');
  const choices = document.createElement('div');
  choices.className = 'intervals';
  const buttons = (Object.keys(labels.intervals) as CandlesInterval[]).map((interval) => {
    const button = addButton(choices, createIntervalLabel(interval), labels.intervals[interval]);
    button.onclick = () => onInterval(interval);
    return { interval, button };
  });
  // The heading exists even if it isn't attached, so `setName` can be called in both cases.
  if (onClose) bar.append(name);
  bar.append(choices);
  if (onClose) addButton(bar, '✕', labels.close).onclick = onClose;
  // Placed before the existing content of the container, so it also comes first in the focus
  // order.
  container.prepend(bar);

  return {
    setName: (text: string) => {
      name.textContent = text;
    },
    setSelectedInterval: (chosen: CandlesInterval) => {
      // Updates every button, so that the previously chosen one is released. The attribute needs
      // the text "true" or "false", hence the conversion.
      for (const { interval, button } of buttons) button.ariaPressed = String(interval === chosen);
    },
  };
}

function addButton(container: HTMLElement, text: string, label: string) {
  const button = document.createElement('button');
  button.type = 'button';
  button.textContent = text;
  // Replaces the short visible text, such as "✕", as the name that screen readers announce.
  button.ariaLabel = label;
  container.append(button);
  return button;
}
