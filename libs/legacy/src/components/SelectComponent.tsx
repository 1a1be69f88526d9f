import { useId } from 'react';
import './SelectComponent.css';

/** "11" to "99". */
const AREA_CODES = Array.from({ length: 89 }, (_, place) => String(place + 11));

interface SelectComponentProps {
  /** What the user has picked before, if anything. */
  picked?: string;
  onChange(code: string): void;
}

/** Where the user picks the area code of a mobile number. */
export function SelectComponent({ picked = '', onChange }: SelectComponentProps) {
  const id = useId();
  return (
    <div className="protocol-select-container">
      <label htmlFor={id}>DDD do celular</label>
      <select id={id} defaultValue={picked} onChange={({ target }) => onChange(target.value)}>
        <option value="" disabled>
          Selecione o DDD do celular
        </option>
        {AREA_CODES.map((code) => (
          <option key={code}>{code}</option>
        ))}
      </select>
    </div>
  );
}
