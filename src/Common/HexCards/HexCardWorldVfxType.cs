namespace Brimvale.Common.HexCards;

/// <summary>What is seen where a hex card takes effect.</summary>
public enum HexCardWorldVfxType { None, Negative, Neutral, Positive, HolyArmor, EvilArmor }
