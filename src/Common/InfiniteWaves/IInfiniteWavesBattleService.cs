using Brimvale.Common.Campaign;

namespace Brimvale.Common.InfiniteWaves;

/// <summary>The one long battle of an attempt. Its chapters count from 1: they name the places, and change every five waves.</summary>
public interface IInfiniteWavesBattleService : IMainChaptersBattleService
{
    event Action<int>? OnChapterIndexChanged;

    /// <summary>The wave of the promotion.</summary>
    int DesiredFinalChapter { get; }

    /// <summary>The chapter whose scenery and enemies the run has reached; also answers before the battle has started.</summary>
    IChapterDefinition? GetCurrentChapterDefinition();

    int GetChapterIndexForWave(int waveIndex);

    /// <summary>The strength of a wave's enemies in the player's league.</summary>
    BigFloat GetWavePower(int waveIndex);

    void UpdateSessionLength(float time);

    /// <summary>Every wave is cleared.</summary>
    void WinStage();

    /// <summary>The attempt ends with the waves cleared so far.</summary>
    void LoseStage();

    void GoToMainMenu();
}
