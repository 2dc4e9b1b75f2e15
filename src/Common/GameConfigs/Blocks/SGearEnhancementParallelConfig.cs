namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>The chapter (counted from 1) from which S-gear tokens are weekly rewards.</summary>
public sealed class SGearEnhancementParallelConfig
{
    public int ChapterToUnlock = 11;
}
