using Brimvale.Common.Analytics;
using Brimvale.Engine.Audio;

namespace Brimvale.Common.Audio;

/// <summary>Plays sound effects by name; variants, gaps, voice limits and ducking come from <c>content/sounds/mix.json</c>.</summary>
public interface IAudioService
{
    /// <summary>The source that all one-shots follow: stopping it cuts them short.</summary>
    SoundSource GetSFXAudioSource();

    /// <summary>The player's saved effects volume, from 0 to 1.</summary>
    float GetSFXGlobalVolume();

    void SetSFXGlobalVolume(float value);

    /// <summary>Plays a sound like <see cref="PlaySfx(string)"/>, at a share of its volume and following the shared source.</summary>
    void PlayOneShotSFX(string? clip, float volumeScale = 1);

    /// <summary>Plays a sound ("coin") or one of its variants ("star-2"); an empty or unknown name plays nothing.</summary>
    void PlaySfx(string? id);

    void PlaySfx(AudioContainer? container);

    /// <summary>Lets a sound whose variants follow each other begin its sequence again.</summary>
    void ResetPlayBackStrategy(string id);

    void ResetPlayBackStrategy(AudioContainer container);

    /// <summary>Both saved volumes, for the reports of a battle.</summary>
    AnalyticsSoundData GetAnalyticsData();
}
