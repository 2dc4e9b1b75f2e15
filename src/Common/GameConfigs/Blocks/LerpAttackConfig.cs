namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Whether enemy attack eases for weak heroes too.</summary>
public sealed class LerpAttackConfig
{
    public bool IsEnable;
}
