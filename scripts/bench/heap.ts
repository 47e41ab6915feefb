import type { CDPSession } from 'playwright-core';

interface HeapSnapshot {
  readonly snapshot: {
    readonly meta: {
      readonly node_fields: readonly string[];
      readonly node_types: readonly [readonly string[]];
    };
  };
  /** The fields of all nodes, one node after another. */
  readonly nodes: readonly number[];
}

/**
 * The size of the script's heap, in bytes. The engine compiles more code over time, so that is
 * separate.
 */
export async function weighHeap(session: CDPSession): Promise<{ data: number; code: number }> {
  const { snapshot, nodes } = await takeSnapshot(session);
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const weight = { data: 0, code: 0 };
  for (let start = 0; start < nodes.length; start += fields.length) {
    const type = types[0][nodes[start + fields.indexOf('type')]!];
    const size = nodes[start + fields.indexOf('self_size')]!;
    if (type === 'code') weight.code += size;
    else if (type !== 'native') weight.data += size;
  }
  return weight;
}

async function takeSnapshot(session: CDPSession): Promise<HeapSnapshot> {
  const chunks: string[] = [];
  const collect = ({ chunk }: { chunk: string }) => chunks.push(chunk);
  session.on('HeapProfiler.addHeapSnapshotChunk', collect);
  await session.send('HeapProfiler.takeHeapSnapshot');
  session.off('HeapProfiler.addHeapSnapshotChunk', collect);
  return JSON.parse(chunks.join('')) as HeapSnapshot;
}
