/*
 * Passes the wishes of template events on to the audio service, either with a container in hand or
 * by a name looked up in the database first; an unknown name is logged and plays nothing.
 */
using Brimvale.Common.Audio;

namespace Brimvale.Features.Audio;

/// <summary>Lets the events of a template play effects.</summary>
public sealed class AudioEventPlayer : Component
{
    IAudioService _audioService;
    AudioDatabase _audioDatabase;

    void Construct(IAudioService audioService, AudioDatabase audioDatabase)
    {
        _audioService = audioService;
        _audioDatabase = audioDatabase;
    }

    public void PlayAudioContainer(AudioContainer container) => _audioService.PlaySfx(container);

    public void PlayAudioContainerById(string id)
    {
        if (_audioDatabase.GetSfx(id) is { } container) PlayAudioContainer(container);
        else World.Log.Error($"Audio Container not found:{id}");
    }
}
