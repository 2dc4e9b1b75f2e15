using Brimvale.Features.Audio;

namespace Zarnok.Live.Sample;

/// <summary>The sample has no saves, so its volumes are there from the start and last for the run.</summary>
public sealed class UnsavedVolumes : IAudioRepository
{
    float _music = 1;
    float _effects = 1;

    public event Action? OnRepositoryDataLoaded { add { } remove { } }

    public float GetMusicVolume() => _music;

    public float GetSFXVolume() => _effects;

    public void SetMusicVolume(float value) => _music = value;

    public void SetSFXVolume(float value) => _effects = value;

    public void WhenRepositoryCreated(Action action) => action();

    public void WhenLoaded(Action action) => action();

    public bool IsLoaded() => true;

    public void Save() { }
}
