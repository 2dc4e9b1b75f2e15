namespace Brimvale.Common.Jokers;

/// <summary>The kind of card whose missing shards a joker stands in for.</summary>
public enum JokerType { Rare, Epic, Hero }
