namespace Brimvale.Common.MetaStats;

/// <summary>The short way to name a stat, <c>SA.CritChance</c>; the game's projects import it everywhere.</summary>
public static class StatVocabulary
{
    public static StatDefinitionsProvider SA => StatDefinitionsProvider.Shared;
}
