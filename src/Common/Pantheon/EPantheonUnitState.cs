/*
 * Gives the stages of unlocking their numbers by order, which snapshots carry as plain integers.
 */
namespace Brimvale.Common.Pantheon;

public enum EPantheonUnitState { Locked, Unlocked }

public enum EPantheonUnitModifierSlotState { Locked, Unlocked }

public enum EPantheonUnitModifierState { Locked, AvailableForUnlock, Unlocked }
