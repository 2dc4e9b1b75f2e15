namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>What a dollar is worth in diamonds.</summary>
public sealed class DiamondsEconomyConfig
{
    public int DiamondsPerDollar = 80;
}
