import { useId } from 'react';
import './SelectComponent.css';

/** "11" to "99". */
const AREA_CODES = Array.from({ length: 89 }, (_, index) => String(index + 11));

interface SelectComponentProps {
  defaultValue?: string;
  onChange(code: string): void;
}

/** Where the user picks the area code of a mobile number. */
export function SelectComponent({ defaultValue = '', onChange }: SelectComponentProps) {
  const id = useId();
  return (
    <div className="protocol-select-container">
      <label htmlFor={id}>DDD do celular</label>
      <select id={id} defaultValue={defaultValue} onChange={({ target }) => onChange(target.value)}>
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
