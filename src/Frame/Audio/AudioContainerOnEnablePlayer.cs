using Brimvale.Common.Audio;

namespace Brimvale.Features.Audio;

/// <summary>Plays an effect whenever its object appears.</summary>
public sealed class AudioContainerOnEnablePlayer : Component
{
    /// <summary>The name of the effect.</summary>
    string _audioContainer;

    IAudioService? _audioService;

    void Construct(IAudioService audioService) => _audioService = audioService;

    protected override void OnEnabled() => _audioService?.PlaySfx(_audioContainer);
}
