import { answeredText, type CloudSettings, postToCloud } from './cloud_service';

/** The cloud's document store, which receives people's reports and appeals. */
export interface Documents {
  /** Stores a new document and resolves with its id. */
  add(collection: string, fields: Readonly<Record<string, unknown>>): Promise<string>;
}

export function createDocuments(settings: CloudSettings): Documents {
  return {
    async add(collection, fields) {
      const path = `documents/${encodeURIComponent(collection)}`;
      return answeredText(await postToCloud(settings, path, fields), 'id');
    },
  };
}
