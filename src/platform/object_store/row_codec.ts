import { Builder, ByteBuffer } from 'flatbuffers';
import { type Entity, numberOf } from './model';

export interface StoredRow {
  readonly id: number;
  readonly date?: Date;
}

/** A property's slot is its number minus one. */
function slotsOf(entity: Entity): readonly [id: number, date: number] {
  const [id, date] = entity.properties;
  return [numberOf(id.id) - 1, numberOf(date.id) - 1];
}

export function encodeRow(entity: Entity, { id, date }: StoredRow): Uint8Array<ArrayBuffer> {
  const [idSlot, dateSlot] = slotsOf(entity);
  const builder = new Builder(64);
  // A date of 1970 is stored as 0, which would otherwise be left out as the default.
  builder.forceDefaults(true);
  builder.startObject(numberOf(entity.lastPropertyId) + 1);
  builder.addFieldInt64(idSlot, BigInt(id), 0n);
  if (date) builder.addFieldInt64(dateSlot, BigInt(date.getTime()), 0n);
  builder.finish(builder.endObject());
  return new Uint8Array(builder.asUint8Array());
}

export function decodeRow(entity: Entity, bytes: Uint8Array): StoredRow {
  const [idSlot, dateSlot] = slotsOf(entity);
  const buffer = new ByteBuffer(bytes);
  const table = buffer.readInt32(0);
  const read = (slot: number) => {
    const offset = buffer.__offset(table, 4 + slot * 2);
    return offset === 0 ? undefined : Number(buffer.readInt64(table + offset));
  };
  const date = read(dateSlot);
  return { id: read(idSlot) ?? 0, date: date === undefined ? undefined : new Date(date) };
}
