/*
 * Renders the controls for a host's settings and simulated phone, links to other pages, and the
 * message log. Data goes in a circle: the panel reads the host's view, a control calls the host
 * with only the field that changed, and the next view brings the new value back to the control. No
 * setting is stored here, so the panel can be closed and opened again without losing any. Some
 * controls depend on the view, such as the scenes and the text messages.
 */
import type { Account } from '../backEnd';
import { getHostSettings, type Host } from '../createHost';
import { divisions, polishDivision } from '../divisions';
import { getLanguageName, languageGroups } from '../languages';
import { cardScanResults, type CardScanResult, scannedCards, type ScannedCard } from '../cardScan';
import type { Environment, Theme } from '../messages';
import { getScreenTitle, screenGroups } from '../screens';
import { useHostView } from '../useHostView';
import { Wordmark } from '../Wordmark';
import { ActionLog } from './ActionLog';
import { SelectField } from './SelectField';
import { FeatureFlags } from './FeatureFlags';
import { TextMessageLog } from './TextMessageLog';
import { SegmentedField } from './SegmentedField';

/**
 * Both records must cover their whole type, so adding a theme or environment without a label is a
 * type error. Their key order is the order of the buttons.
 */
const themes: Record<Theme, string> = { dark: 'Dark', light: 'Light' };
const environments: Record<Environment, string> = { PRODUCTION: 'Production', STAGING: 'Staging', UAT: 'UAT' };

/**
 * Used as the ref of the close button, so that the focus moves into the panel when it opens. It
 * must stay outside the component: React calls a ref callback again whenever its identity changes,
 * so an inline function would take the focus back on every render. React passes null when the
 * button is removed.
 */
const focusButton = (button: HTMLElement | null) => button?.focus();

/** Panel for the settings that come from the native app on a real phone. */
export function SettingsPanel({ host, onClose }: { host: Host; onClose: (() => void) | undefined }) {
  // Subscribes the panel to the host. Sign-in state, scenes, accounts, card scan and messages come
  // directly from this view.
  const view = useHostView(host);
  // Holds the values that `applySettings` accepts, so a field is read and written under the same
  // name, such as `theme` or `division`.
  const settings = getHostSettings(view);

  // Selects work with strings, so the division is converted both ways: 14 is shown as "14", and
  // choosing that option sends the number 14. The text message log compares with `polishDivision`
  // using strict equality and would stay hidden for a string. The scene field appears only if the
  // view has scenes. A current screen that is in no group gets its own option, so that the select
  // can show it. The scanned card and the scan result are set separately, each call passing one of
  // the two fields.
  return (
    <aside className="panel" aria-label="Settings">
      <header className="panel-head">
        <h1>
          <Wordmark />
        </h1>
        {onClose && (
          <button ref={focusButton} type="button" className="quiet" onClick={onClose}>
            Done
          </button>
        )}
      </header>
      <p className="welcome">
        All accounts, prices and payments are simulated on this computer. Tap a price to place an order.
      </p>

      <section>
        <SelectField label="Screen" value={settings.screen} onChange={(screen) => host.applySettings({ screen })}>
          {Object.entries(screenGroups).map(([group, names]) => (
            <optgroup key={group} label={group}>
              {names.map((name) => (
                <option key={name} value={name}>
                  {getScreenTitle(name)}
                </option>
              ))}
            </optgroup>
          ))}
          {!Object.values(screenGroups).flat().includes(settings.screen) && <option>{settings.screen}</option>}
        </SelectField>
        <SelectField
          label="Account"
          value={view.state.nativeSelectedAccount?.id ?? ''}
          onChange={(account) => host.applySettings({ account })}
        >
          <AccountOptions title="Practice" accounts={view.accounts.filter(({ fund }) => fund !== 'LIVE')} />
          <AccountOptions title="Live" accounts={view.accounts.filter(({ fund }) => fund === 'LIVE')} />
        </SelectField>
        <SelectField
          label="Division"
          value={String(settings.division ?? '')}
          onChange={(division) => host.applySettings({ division: Number(division) })}
        >
          {Object.entries(divisions).map(([id, name]) => (
            <option key={id} value={id}>
              {name}
            </option>
          ))}
        </SelectField>
        {view.scenes.length > 0 && (
          <SelectField label="Scene" value={view.scene ?? ''} onChange={(scene) => host.applySettings({ scene })}>
            {view.scenes.map((name) => (
              <option key={name}>{name}</option>
            ))}
          </SelectField>
        )}
        <SelectField
          label="Language"
          value={settings.language}
          onChange={(language) => host.applySettings({ language })}
        >
          {Object.entries(languageGroups).map(([group, languages]) => (
            <optgroup key={group} label={group}>
              {languages.map((language) => (
                <option key={language} value={language}>
                  {getLanguageName(language)}
                </option>
              ))}
            </optgroup>
          ))}
        </SelectField>
        <SegmentedField
          label="Theme"
          options={themes}
          value={settings.theme}
          onChange={(theme) => host.applySettings({ theme })}
        />
        <SegmentedField
          label="Environment"
          options={environments}
          value={settings.environment}
          onChange={(environment) => host.applySettings({ environment })}
        />
        <FeatureFlags enabledFlags={settings.flags} onChange={(flags) => host.applySettings({ flags })} />
      </section>

      {settings.division === polishDivision && <TextMessageLog />}

      <section>
        <h2>Phone</h2>
        <SelectField
          label="Scanned card"
          value={view.scannedCard}
          onChange={(card) => host.setCardScan({ scannedCard: card as ScannedCard })}
        >
          {Object.keys(scannedCards).map((card) => (
            <option key={card}>{card}</option>
          ))}
        </SelectField>
        <SelectField
          label="Scan result"
          value={view.cardScan}
          onChange={(result) => host.setCardScan({ cardScan: result as CardScanResult })}
        >
          {Object.keys(cardScanResults).map((result) => (
            <option key={result}>{result}</option>
          ))}
        </SelectField>
        {view.signedIn ? (
          <button type="button" onClick={() => host.send({ type: 'APP_FOREGROUND' })}>
            Bring app to foreground
          </button>
        ) : (
          <button type="button" className="primary" onClick={() => host.signIn()}>
            Sign in
          </button>
        )}
      </section>

      <section>
        <h2>Other pages</h2>
        <nav className="places" aria-label="Other pages">
          <a href="/portal/accounts" target="_blank" rel="noreferrer">
            Web portal
          </a>
          <a href="/back-office" target="_blank" rel="noreferrer">
            Back office
          </a>
          <a href="/portal/kit" target="_blank" rel="noreferrer">
            Components
          </a>
        </nav>
      </section>

      <ActionLog actions={view.actions} onClear={() => host.clearActions()} />
    </aside>
  );
}

/**
 * Options show the name and type, but their value is the ID, which is what `applySettings`
 * receives as `account`. Accounts with equal names therefore remain distinct.
 */
function AccountOptions({ title, accounts }: { title: string; accounts: Account[] }) {
  // Leaves out the group's heading if the user has no accounts of this kind.
  if (accounts.length === 0) return null;
  return (
    <optgroup label={title}>
      {accounts.map(({ id, displayName, type }) => (
        <option key={id} value={id}>
          {displayName} · {type}
        </option>
      ))}
    </optgroup>
  );
}
