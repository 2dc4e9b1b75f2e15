namespace Brimvale.Common.Guild;

/// <summary>The running fight against the guild's boss.</summary>
public interface IGuildBossRaidBattleService
{
    event Action? OnWaveCleared;
}
