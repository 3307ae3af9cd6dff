import { type ReactNode, useId, useState } from 'react';

// What the sections of the panel are made of. They need no styles of their own.

interface SectionProps {
  title: string;
  /** The present state, in a word or two. */
  status?: string;
  children: ReactNode;
}

export function Section({ title, status, children }: SectionProps) {
  return (
    <section className="section" aria-label={title}>
      <header>
        <h2>{title}</h2>
        {status && <span>{status}</span>}
      </header>
      {children}
    </section>
  );
}

/** Shows actions side by side. */
export function Actions({ children }: { children: ReactNode }) {
  return <div className="actions">{children}</div>;
}

interface ActionProps {
  label: string;
  disabled?: boolean;
  /** Whether this is the panel's main action, which newcomers have to find among all the others. */
  isMain?: boolean;
  onPress: () => void;
}

export function Action({ label, disabled, isMain = false, onPress }: ActionProps) {
  return (
    <button
      type="button"
      className={isMain ? 'main' : undefined}
      disabled={disabled}
      onClick={() => onPress()}
    >
      {label}
    </button>
  );
}

interface SwitchProps {
  label: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

export function Switch({ label, isOn, onChange }: SwitchProps) {
  return (
    <label className="row">
      {label}
      <input
        type="checkbox"
        role="switch"
        checked={isOn}
        onChange={({ target }) => onChange(target.checked)}
      />
    </label>
  );
}

interface SliderProps {
  label: string;
  least?: number;
  most: number;
  value: number;
  onChange: (value: number) => void;
}

export function Slider({ label, least = 0, most, value, onChange }: SliderProps) {
  return (
    <div className="row">
      {label}: {value}
      <input
        type="range"
        aria-label={label}
        min={least}
        max={most}
        value={value}
        onChange={({ target }) => onChange(target.valueAsNumber)}
      />
    </div>
  );
}

interface ChoiceProps {
  label: string;
  options: string[];
  /**
   * The selected value. It's shown even if it is none of the options, as when a journey has set it.
   */
  value: string;
  onChange: (option: string) => void;
}

export function Choice({ label, options, value, onChange }: ChoiceProps) {
  const id = useId();

  return (
    <div className="row">
      <label htmlFor={id}>{label}</label>
      <select id={id} value={value} onChange={({ target }) => onChange(target.value)}>
        {[...new Set([...options, value])].map((option) => (
          <option key={option}>{option}</option>
        ))}
      </select>
    </div>
  );
}

interface PickerProps {
  label: string;
  options: string[];
  /** The controls of the selected option. */
  children: (picked: string) => ReactNode;
}

/** Shows one entry of a list that is too long to show whole. */
export function Picker({ label, options, children }: PickerProps) {
  const [wanted, setWanted] = useState<string>();
  const picked = options.find((option) => option === wanted) ?? options[0];
  if (picked === undefined) return null;

  return (
    <>
      <Choice label={label} options={options} value={picked} onChange={setWanted} />
      {children(picked)}
    </>
  );
}

interface EntryProps {
  label: string;
  actionLabel: string;
  onSubmit: (text: string) => void;
}

/** A line of text, and the action that takes it. */
export function Entry({ label, actionLabel, onSubmit }: EntryProps) {
  const [text, setText] = useState('');

  return (
    <form
      className="row"
      onSubmit={(event) => {
        event.preventDefault();
        onSubmit(text.trim());
      }}
    >
      <input
        type="text"
        aria-label={label}
        placeholder={label}
        value={text}
        onChange={({ target }) => setText(target.value)}
      />
      <button type="submit" disabled={text.trim() === ''}>
        {actionLabel}
      </button>
    </form>
  );
}

interface FilterProps {
  label: string;
  value: string;
  onChange: (text: string) => void;
}

/** A text that takes effect as it is typed. */
export function Filter({ label, value, onChange }: FilterProps) {
  return (
    <div className="row">
      <input
        type="text"
        aria-label={label}
        placeholder={label}
        value={value}
        onChange={({ target }) => onChange(target.value)}
      />
    </div>
  );
}

interface LinesProps {
  lines: string[];
  whenEmpty: string;
  /** Whether the list is high, as for a log of which people read more than the latest lines. */
  isLong?: boolean;
}

/** What the simulator has recorded or keeps, one line for each. It stays as high as it is. */
export function Lines({ lines, whenEmpty, isLong = false }: LinesProps) {
  return (
    <ul className={isLong ? 'lines long' : 'lines'}>
      {lines.length === 0 && <li>{whenEmpty}</li>}
      {lines.map((line, index) => (
        <li key={index}>{line}</li>
      ))}
    </ul>
  );
}
