namespace Brimvale.Common.HexCards;

/// <summary>How an energy counter shows a change.</summary>
public enum EnergyCounterAnimationType { Gain, Hit, Use, Active }
