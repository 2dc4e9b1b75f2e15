/*
 * Keeps the mute flag in HapticData and saves at every change, so callers need no separate save.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Haptics;

/// <summary>Whether the player wants vibrations; a new one doesn't.</summary>
public interface IHapticRepository : IDataRepository
{
    bool IsMuted();
    void Mute();
    void UnMute();
}

public sealed class HapticRepository(IDataHandler dataHandler, HapticData data)
    : DataRepository<HapticData>(dataHandler, data), IHapticRepository
{
    public bool IsMuted() => _data.IsMuted;

    public void Mute() => SetMuted(true);

    public void UnMute() => SetMuted(false);

    /// <summary>
    /// Without this a new player's flag would be false, the default of a bool, and vibrations would
    /// be on.
    /// </summary>
    protected override void OnDataNotFound() => Mute();

    void SetMuted(bool muted)
    {
        _data.IsMuted = muted;
        Save();
    }
}
