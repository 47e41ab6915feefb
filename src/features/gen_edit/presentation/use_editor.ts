/*
 * Hands the editor's providers down to its components by context, and throws where no editor
 * surrounds them.
 */
import { createContext, useContext } from 'react';
import type { Editor } from '../state/editor';

export const CurrentEditor = createContext<Editor | undefined>(undefined);

export function useEditor(): Editor {
  const editor = useContext(CurrentEditor);
  if (editor === undefined) throw new Error('This component stands outside of every editor');
  return editor;
}
