/*
 * Renders the controls that steer a host, followed by the log of its messages. The panel keeps no
 * settings of its own: it reads them from the host's view, and the controls report changes by
 * calling the host. A control therefore shows a new value only after the host's view has changed.
 * The small components below are controlled inputs that know nothing about the host.
 */
import { type ReactNode, useEffect, useId, useRef } from 'react';
import type { Account } from '../backEnd';
import { type Host, settingsOf } from '../createHost';
import { flags, usualFlags } from '../flags';
import { languages, languageName } from '../languages';
import { cardScanResults, type CardScanResult, type Environment, type Theme } from '../messages';
import { screenGroups, screenTitle } from '../screens';
import { useHostView } from '../useHost';
import { Wordmark } from '../Wordmark';
import { ActionLog } from './ActionLog';

/**
 * The keys are the values sent to the host, and their order is the order of the buttons. The
 * record type requires a label for every theme.
 */
const themes: Record<Theme, string> = { dark: 'Dark', light: 'Light' };
const environments: Record<Environment, string> = { PRODUCTION: 'Production', STAGING: 'Staging', UAT: 'UAT' };

/** Everything that the phone's native app would decide for the screens. */
export function Panel({ host, onClose }: { host: Host; onClose: (() => void) | undefined }) {
  // The view supplies the accounts, actions, card scan result and sign-in state, while `settings`
  // holds the values that `host.choose` can change.
  const view = useHostView(host);
  const settings = settingsOf(view);
  // Needed only to move the focus. The element has a `tabIndex` of -1, so that a script can focus
  // it without adding a stop for the Tab key.
  const panel = useRef<HTMLElement>(null);

  useEffect(() => {
    // `onClose` is passed only if the panel can be closed. A permanent panel must not take the
    // focus when the page loads.
    if (onClose) panel.current?.focus();
    // Only when the panel comes up, not whenever its owner draws anew.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  // A screen outside the groups gets an extra option, because the select would otherwise have no
  // option for its current value. Accounts count as practice accounts unless their fund is exactly
  // `LIVE`, so each account appears in one of the two groups. The last button depends on the
  // sign-in state, as returning to the foreground is only offered to a signed-in user.
  return (
    <aside ref={panel} className="panel" aria-label="Panel" tabIndex={-1}>
      <header className="panel-head">
        <h1>
          <Wordmark />
        </h1>
        {onClose && (
          <button type="button" className="quiet" onClick={onClose}>
            Done
          </button>
        )}
      </header>

      <section>
        <Choice label="Screen" value={settings.screen} onChange={(screen) => host.choose({ screen })}>
          {Object.entries(screenGroups).map(([group, names]) => (
            <optgroup key={group} label={group}>
              {names.map((name) => (
                <option key={name} value={name}>
                  {screenTitle(name)}
                </option>
              ))}
            </optgroup>
          ))}
          {!Object.values(screenGroups).flat().includes(settings.screen) && <option>{settings.screen}</option>}
        </Choice>
        <Choice
          label="Account"
          value={view.state.nativeSelectedAccount?.id ?? ''}
          onChange={(account) => host.choose({ account })}
        >
          <Accounts title="Practice" accounts={view.accounts.filter(({ fund }) => fund !== 'LIVE')} />
          <Accounts title="Live" accounts={view.accounts.filter(({ fund }) => fund === 'LIVE')} />
        </Choice>
        <Choice label="Language" value={settings.language} onChange={(language) => host.choose({ language })}>
          {languages.map((language) => (
            <option key={language} value={language}>
              {languageName(language)}
            </option>
          ))}
        </Choice>
        <Segments label="Theme" options={themes} value={settings.theme} onChange={(theme) => host.choose({ theme })} />
        <Segments
          label="Environment"
          options={environments}
          value={settings.environment}
          onChange={(environment) => host.choose({ environment })}
        />
      </section>

      <Flags on={settings.flags} onChange={(on) => host.choose({ flags: on })} />

      <section>
        <Choice
          label="Card scan"
          value={view.cardScan}
          onChange={(result) => host.setCardScan(result as CardScanResult)}
        >
          {Object.keys(cardScanResults).map((result) => (
            <option key={result}>{result}</option>
          ))}
        </Choice>
        {view.signedIn ? (
          <button type="button" onClick={() => host.send({ type: 'APP_FOREGROUND' })}>
            Come back from another app
          </button>
        ) : (
          <button type="button" className="primary" onClick={() => host.signIn()}>
            Sign in
          </button>
        )}
      </section>

      <ActionLog actions={view.actions} onClear={() => host.clearActions()} />
    </aside>
  );
}

/**
 * Values are plain strings, as a select element reports them, so callers with a narrower type must
 * cast, as the card scan does.
 */
type ChoiceProps = { label: string; value: string; onChange: (value: string) => void; children: ReactNode };

function Choice({ label, value, onChange, children }: ChoiceProps) {
  // Links the label to its select. The panel has several of these fields, so a fixed ID would
  // clash.
  const id = useId();
  return (
    <div className="choice">
      <label htmlFor={id}>{label}</label>
      <select id={id} value={value} onChange={(event) => onChange(event.target.value)}>
        {children}
      </select>
    </div>
  );
}

function Accounts({ title, accounts }: { title: string; accounts: Account[] }) {
  // An empty group would leave a heading without options in the list.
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

/**
 * `Value` ties the parts together: for themes, `options` needs a label for each theme, and
 * `onChange` receives a `Theme` without a cast.
 */
type SegmentsProps<Value extends string> = {
  label: string;
  options: Record<Value, string>;
  value: Value;
  onChange: (value: Value) => void;
};

function Segments<Value extends string>({ label, options, value, onChange }: SegmentsProps<Value>) {
  // Radio buttons with the same name exclude each other, so each instance needs its own. With a
  // shared name, choosing a theme would clear the environment.
  const name = useId();
  return (
    <div className="choice" role="radiogroup" aria-label={label}>
      <span>{label}</span>
      <div className="segments">
        {(Object.keys(options) as Value[]).map((option) => (
          <label key={option}>
            <input type="radio" name={name} checked={option === value} onChange={() => onChange(option)} />
            <span>{options[option]}</span>
          </label>
        ))}
      </div>
    </div>
  );
}

/**
 * `onChange` receives the whole list of enabled flags, not just the one that changed. The list is
 * rebuilt by filtering `known`, so it follows that order, whatever the order in which flags were
 * ticked.
 */
function Flags({ on, onChange }: { on: readonly string[]; onChange: (on: string[]) => void }) {
  // Flags that are on but missing from `flags` come last, so that they are counted and can be
  // turned off. With `enableZelmo` and one unlisted flag on, the summary shows 2 of 24, as `flags`
  // has 23 entries.
  const known = [...Object.keys(flags), ...on.filter((flag) => !(flag in flags))];
  return (
    <details className="flags">
      <summary>
        Feature flags
        <span>
          {on.length} of {known.length} on
        </span>
      </summary>
      {known.map((flag) => (
        <label key={flag}>
          <input
            type="checkbox"
            checked={on.includes(flag)}
            onChange={({ target }) =>
              onChange(known.filter((name) => (name === flag ? target.checked : on.includes(name))))
            }
          />
          {flag.replace(/^enable/, '')}
        </label>
      ))}
      <div className="buttons">
        <button type="button" onClick={() => onChange(usualFlags)}>
          As usual
        </button>
        <button type="button" onClick={() => onChange([])}>
          All off
        </button>
      </div>
    </details>
  );
}
