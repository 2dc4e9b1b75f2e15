namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Scales the diamonds in card packs.</summary>
public sealed class PackDiamondsElasticityConfig
{
    public float Multiplier = 0.5f;
}
