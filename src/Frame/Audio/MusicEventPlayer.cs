using Brimvale.Common.Audio;

namespace Brimvale.Features.Audio;

/// <summary>Lets a scene or the events of a template start and pause music.</summary>
public sealed class MusicEventPlayer : Component
{
    /// <summary>The piece that begins whenever this object appears, if any.</summary>
    string? _music;

    IMusicService? _musicService;

    void Construct(IMusicService musicService) => _musicService = musicService;

    public void PlayMusicContainer(MusicContainer container) => _musicService?.PlayMusicAsync(container);

    public void PlayMusicContainerById(string? id) => _musicService?.PlayMusicAsync(id);

    public void PauseMusic(bool pause) => _musicService?.PauseMusic(pause);

    protected override void OnEnabled() => PlayMusicContainerById(_music);
}
