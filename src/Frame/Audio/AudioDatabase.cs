using Brimvale.Common.Audio;

namespace Brimvale.Features.Audio;

/// <summary>Every sound and piece of music by its name, with the mix that they play in.</summary>
public sealed class AudioDatabase
{
    public Dictionary<string, AudioContainer> SfxContainers { get; } = [];
    public Dictionary<string, MusicContainer> MusicContainers { get; } = [];
    public Dictionary<string, SnapshotConfig> Snapshots { get; } = [];

    /// <summary>The most voices that a group's sounds may have together, for the groups that have such a limit.</summary>
    public Dictionary<string, int> GroupVoices { get; } = [];

    public float MasterDb { get; set; }
    public AudioConfig Config { get; } = new();
    public AudioClipCacheConfig CacheConfig { get; } = new();
    public AudioHolder Holder { get; } = new();

    public AudioContainer? GetSfx(string? id) => id == null ? null : SfxContainers.GetValueOrDefault(id);

    public MusicContainer? GetMusic(string? id) => id == null ? null : MusicContainers.GetValueOrDefault(id);
}
