import { useState } from 'react';
import { XButtonIcon } from '../actions';
import { XModal } from '../feedback';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { type Days, formatDays, parseDays } from './days';
import { FieldButton } from './FieldButton';
import { XDatepicker } from './XDatepicker';
import styles from './XDatepickerInput.module.css';
import { useFormItem } from './XFormItem';

interface DateFieldProps extends RootProps {
  /** The day, or the first and last day of a range, as dates or ISO texts. */
  value?: Days;
  /** The only format that there is. */
  format?: 'dd/mm/yyyy';
  /** Heads the dialog. */
  title?: string;
  subtitle?: string;
  placeholder?: string;
  confirmText?: string;
  required?: boolean;
  size?: 's';
}

export type DatepickerInputProps = DateFieldProps &
  (
    | { type: 'single'; onChange(day: Date | undefined): void }
    /** Gives a single day if the user picked no second one, and nothing once the field is cleared. */
    | { type: 'range'; onChange(days: Date[] | undefined): void }
  );

/** A field that shows a day or a range, and opens a calendar to choose another. */
export function XDatepickerInput(props: DatepickerInputProps) {
  const { type, placeholder = 'dd/mm/aaaa', required, size } = props;
  const { label } = useFormItem();
  const [isOpen, setOpen] = useState(false);
  const days = parseDays(props.value).slice(0, type === 'single' ? 1 : 2);
  const [picked, setPicked] = useState(days);

  const open = () => {
    setPicked(days);
    setOpen(true);
  };
  const report = (chosen: Date[]) => {
    if (props.type === 'single') props.onChange(chosen[0]);
    else props.onChange(chosen.length > 0 ? chosen : undefined);
  };
  const apply = () => {
    setOpen(false);
    report(picked);
  };
  const confirm = { key: 'apply', text: props.confirmText ?? 'Aplicar', type: 'solid' } as const;
  return (
    <div {...rootProps(props, styles.root)}>
      <FieldButton
        icon="calendar-outline"
        text={formatDays(days)}
        placeholder={placeholder}
        required={required}
        size={size}
        opensDialog
        wraps
        onClick={open}
        end={
          days.length > 0 && (
            <XButtonIcon
              size="s"
              icon="x-outline"
              label="Limpar data"
              type="default"
              onClick={() => report([])}
            />
          )
        }
      />
      <XModal
        visible={isOpen}
        title={props.title ?? label ?? 'Selecione a data'}
        subtitle={props.subtitle}
        actions={[{ ...confirm, disabled: picked.length === 0 }]}
        onActionClick={apply}
        onClose={() => setOpen(false)}
      >
        {type === 'single' ? (
          <XDatepicker type="single" value={picked} onChange={(day) => setPicked([day])} />
        ) : (
          <XDatepicker type="range" value={picked} onChange={setPicked} />
        )}
      </XModal>
    </div>
  );
}

/** The field for one day. */
export function XCalendar(props: DateFieldProps & { onChange(day: Date | undefined): void }) {
  return <XDatepickerInput {...props} type="single" />;
}
