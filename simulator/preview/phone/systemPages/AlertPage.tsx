import { simulatedPhone } from '#simulator/phone';

export function AlertPage() {
  const { alerts, appState } = simulatedPhone;
  const alert = alerts.current();
  if (!alert || appState.current() === 'background') return null;

  return (
    <div className="layer shade">
      <dialog open role="alertdialog" className="alert" aria-label={alert.title}>
        <h2>{alert.title}</h2>
        {alert.message && <p>{alert.message}</p>}
        <footer>
          {alert.buttons.map((label) => (
            <button key={label} type="button" onClick={() => alerts.press(label)}>
              {label}
            </button>
          ))}
        </footer>
      </dialog>
    </div>
  );
}
