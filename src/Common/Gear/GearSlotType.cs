/*
 * Numbers the slots from 0, so reordering members changes their values.
 */
namespace Brimvale.Common.Gear;

public enum GearSlotType { Weapon, Ring, Gloves, Helmet, Armor, Boots }
