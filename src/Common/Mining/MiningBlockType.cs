namespace Brimvale.Common.Mining;

/// <summary>A hollow, earth or stone.</summary>
public enum MiningBlockType { Empty, OneHPBlock, TwoHPBlock }
