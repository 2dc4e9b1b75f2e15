/*
 * Tells the mining tools apart; Pickaxe is 0 and so the default value.
 */
namespace Brimvale.Common.Mining;

public enum MiningToolType { Pickaxe, Bomb, Drill }
