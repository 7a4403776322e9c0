import { loadAsync } from 'expo-font';

/** A phone must have read a font before anything is written in it. */
export const addFont = (name: string, file: number) => loadAsync({ [name]: file });
