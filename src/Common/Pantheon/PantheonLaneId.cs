namespace Brimvale.Common.Pantheon;

/// <summary>The two sides of a league match. The opponent's lane is the bot's in every game mode.</summary>
public enum PantheonLaneId { Player = 0, Bot = 1 }
