namespace Brimvale.Common.Pantheon;

/// <summary>The ladder of the league mode, lowest first; 0 names no league. The server knows the leagues by these numbers.</summary>
public enum EPantheonLeagueType
{
    Wood = 1,
    Bronze1, Bronze2, Bronze3,
    Silver1, Silver2, Silver3,
    Gold1, Gold2, Gold3,
    Diamond1, Diamond2, Diamond3,
    Epic1, Epic2, Epic3,
    Mythic,
    Legendary,
    Immortal,
}
