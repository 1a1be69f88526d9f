import { XButtonIcon, XFooter, XTextField } from '@team_tovi/kelpa';
import type { useComments } from '../contexts/use-comments';
import styles from './CommentField.module.css';

type CommentFieldProps = Omit<ReturnType<typeof useComments>, 'ticket' | 'events'>;

export const CommentField = (props: CommentFieldProps) => (
  <XFooter background="gradient">
    <div className={styles.row}>
      <XTextField
        placeholder="Mensagem"
        value={props.message}
        disabled={props.isSending}
        onChange={({ target }) => props.setMessage(target.value)}
      />
      <XButtonIcon
        type="solid"
        icon="send-outline"
        label="Enviar"
        size="l"
        disabled={props.isSending}
        loading={props.isSending}
        onClick={props.sendMensagem}
      />
    </div>
  </XFooter>
);
