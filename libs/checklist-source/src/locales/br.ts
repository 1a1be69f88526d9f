/** The group's own list of texts for the checklists. Other texts stand where they are shown. */
export const br = {
  STORE_OPEN_CLOSE: 'Abertura e Fechamento de Loja',
  STORE_OPEN: 'Abertura de Loja',
  STORE_CLOSE: 'Fechamento de Loja',
  TO_START: 'Começar',
  TASKS: 'tarefas',
  YES: 'Sim',
  NO: 'Não',
  NA: 'N/A',
  MANDATORY_PHOTO: 'É necessário tirar uma foto para terminar a tarefa',
  TAKE_PICTURE: 'Tirar foto como prova',
  OBSERVATION: 'Você tem alguma observação?',
  SAVE: 'Salvar registro',
  DATE_TO_OPEN: 'Estará disponível a partir das',

  // No screen shows these, but the group wants its list whole.
  HOME_TITLE_OPEN: 'Abertura de Loja',
  HOME_TITLE_CLOSE: 'Fechamento de Loja',
  FINISH_OPENING: 'Terminar de abrir',
  FINISH_CLOSE: 'Terminar de fechar',
  NO_FINISH_OPENING: 'Não posso terminar a tarefa',
  LABEL_REVISION_: 'Revisão de abertura e fechamento de loja',
  LABEL_REVISION_GENERAL: 'Revisão geral de abertura e fechamento de loja',
  COLLABORATOR: 'Colaborador',
  STORE_CLOSE_INFORMATION: 'Estará disponível a partir das 21h.',
  TOAST_SUCCESS_MESSAGE: 'Tarefa concluída com sucesso',
  NOTHING_FINISH: 'Nenhuma tarefa executada',
};
