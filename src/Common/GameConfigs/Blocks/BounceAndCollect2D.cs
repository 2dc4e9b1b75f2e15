namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>The alternative look of the ball board and its balls.</summary>
public sealed class BounceAndCollect2D
{
    public bool AreVisualChangesEnabled;
}
