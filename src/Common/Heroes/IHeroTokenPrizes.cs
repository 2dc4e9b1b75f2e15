namespace Brimvale.Common.Heroes;

/// <summary>Decides for all features what a prize in hero tokens pays. What is bought or given back has its exact amount.</summary>
public interface IHeroTokenPrizes
{
    /// <summary>As many tokens, or more for a player whose heroes' levels cost more. It never falls.</summary>
    int GetAmount(int tokens);
}
