/*
 * Wraps another audio service and lowers only the sounds that are played through it. Its play
 * methods all end in PlayOneShotSFX, so the share is applied once, there.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Engine.Audio;

namespace Brimvale.Features.Battle.Lanes;

/// <summary>Plays the sounds of the rival's lane at half their volume.</summary>
public sealed class DistantAudio(IAudioService audio) : IAudioService
{
    const float Share = 0.5f;

    public void PlayOneShotSFX(string? clip, float volumeScale = 1) => audio.PlayOneShotSFX(clip, volumeScale * Share);
    /// <summary>
    /// Calling the wrapped service's own PlaySfx here would bypass the halving.
    /// </summary>
    public void PlaySfx(string? id) => PlayOneShotSFX(id);
    public void PlaySfx(AudioContainer? container) => PlayOneShotSFX(container?.Id);

    public SoundSource GetSFXAudioSource() => audio.GetSFXAudioSource();
    public float GetSFXGlobalVolume() => audio.GetSFXGlobalVolume();
    /// <summary>
    /// Not scaled: this sets the volume of the wrapped service itself, so it reaches beyond the
    /// rival's lane.
    /// </summary>
    public void SetSFXGlobalVolume(float value) => audio.SetSFXGlobalVolume(value);
    public void ResetPlayBackStrategy(string id) => audio.ResetPlayBackStrategy(id);
    public void ResetPlayBackStrategy(AudioContainer container) => audio.ResetPlayBackStrategy(container);
    public AnalyticsSoundData GetAnalyticsData() => audio.GetAnalyticsData();
}
