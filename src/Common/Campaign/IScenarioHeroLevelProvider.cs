namespace Brimvale.Common.Campaign;

/// <summary>Lends a weak hero the level that a story battle needs.</summary>
public interface IScenarioHeroLevelProvider
{
    int GetScenarioLevel(int heroLevel);
}
