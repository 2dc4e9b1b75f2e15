namespace Brimvale.Common.Pantheon;

public interface IPantheonHeroBalanceProvider
{
    /// <summary>A handicap in the search for opponents: above 1 for a hero who is weak in the lanes, and 1 for one without.</summary>
    float GetHeroBalanceCoefficient(string? heroDefinitionId);
}
