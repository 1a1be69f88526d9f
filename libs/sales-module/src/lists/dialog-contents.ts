import { salesTexts } from '../texts/locales';

/** What a dialog about the user's lists shows. Other apps know the titles by these numbers. */
export const DialogContent = {
  addToList: 0,
  newList: 1,
  editList: 2,
  deleteList: 3,
  sortLists: 4,
  manageList: 5,
  removeProducts: 6,
} as const;

/** Without a title, the dialog asks its question in its text. */
export const titleModal: Partial<Record<number, string>> = {
  [DialogContent.addToList]: 'Adicionar à lista',
  [DialogContent.newList]: 'Nova lista',
  [DialogContent.editList]: 'Editar',
  [DialogContent.deleteList]: 'Deseja excluir a lista ?',
  [DialogContent.sortLists]: salesTexts.ORDER_BY,
  [DialogContent.manageList]: 'Gerenciador de lista',
};
