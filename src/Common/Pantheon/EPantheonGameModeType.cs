namespace Brimvale.Common.Pantheon;

/// <summary>A ranked match, or one for which the player chooses both heroes.</summary>
public enum EPantheonGameModeType { Main, Friendly }
