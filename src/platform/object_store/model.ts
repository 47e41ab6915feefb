/** The days on which the user received a login bonus. */
export interface LoginHistory {
  /** 0 for a new row: the database assigns the id. */
  id: number;
  loginAt?: Date;
}

/** The days on which the user received a daily contest bonus. */
export interface ContestBonusHistory {
  /** 0 for a new row: the database assigns the id. */
  id: number;
  bonusAt?: Date;
}

/** An element's number and its unique id, separated by a colon. */
type ModelId = `${number}:${number}`;

interface Property {
  readonly name: string;
  readonly id: ModelId;
  readonly type: number;
  readonly flags: number;
}

export interface Entity {
  readonly name: 'LoginHistory' | 'ContestBonusHistory';
  readonly id: ModelId;
  readonly lastPropertyId: ModelId;
  readonly flags: number;
  readonly properties: readonly [id: Property, date: Property];
}

export interface DatabaseModel {
  readonly entities: readonly [loginHistory: Entity, contestBonusHistory: Entity];
  readonly lastEntityId: ModelId;
  readonly lastIndexId: ModelId;
  readonly lastRelationId: ModelId;
}

const propertyType = { long: 6, date: 10 };
const propertyFlag = { none: 0, id: 1 };

/** The stored format. Databases on people's devices use these numbers, so they must not change. */
export function getDatabaseModel(): DatabaseModel {
  return {
    entities: [
      {
        name: 'LoginHistory',
        id: '1:7431615283060664913',
        // Number 3 belonged to a property that no longer exists.
        lastPropertyId: '3:6157358638394889525',
        flags: 0,
        properties: [
          {
            name: 'id',
            id: '1:5169130496286869223',
            type: propertyType.long,
            flags: propertyFlag.id,
          },
          {
            name: 'loginAt',
            id: '2:3596636901178542646',
            type: propertyType.date,
            flags: propertyFlag.none,
          },
        ],
      },
      {
        name: 'ContestBonusHistory',
        id: '2:1234567890123456789',
        lastPropertyId: '2:3344556677889900111',
        flags: 0,
        properties: [
          {
            name: 'id',
            id: '1:2233445566778899000',
            type: propertyType.long,
            flags: propertyFlag.id,
          },
          {
            name: 'bonusAt',
            id: '2:3344556677889900111',
            type: propertyType.date,
            flags: propertyFlag.none,
          },
        ],
      },
    ],
    lastEntityId: '2:1234567890123456789',
    lastIndexId: '0:0',
    lastRelationId: '0:0',
  };
}

export function numberOf(id: ModelId): number {
  return Number.parseInt(id, 10);
}
