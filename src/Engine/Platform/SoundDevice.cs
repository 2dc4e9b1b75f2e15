using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Brimvale.Engine.Audio;
using SDL;
using static SDL.SDL3;

namespace Brimvale.Engine.Platform;

/// <summary>The loudspeaker. Without a device nothing is thrown and nothing is heard.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    const int Channels = 2;
    const int BlockSamples = 512 * Channels;

    readonly Mixer _mixer;
    readonly SoundRenderer _renderer = new();
    bool _isInitialised;
    GCHandle _handle;
    SDL_AudioStream* _stream;

    /// <summary>Opens the default device, which follows the system when headphones come and go, and lets the mixer sound on it.</summary>
    public SoundDevice(Mixer mixer, ILog log)
    {
        _mixer = mixer;
        _handle = GCHandle.Alloc(_renderer);
        // 21 ms: long enough to outlast a garbage collection, too short to be heard as a delay.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "1024"u8);
        LinuxErrors.HushSoundErrors();
        _isInitialised = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Channels, freq = SoundClip.Rate };
        if (_isInitialised)
            _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(_handle));
        if (!IsOpen)
        {
            log.Info($"[Sound] No sound device, the game stays silent: {SDL_GetError()}");
            return;
        }
        mixer.Output = _renderer;
        SDL_ResumeAudioStreamDevice(_stream);
    }

    public bool IsOpen => _stream != null;

    /// <summary>Set while the window is minimised.</summary>
    public bool IsMuted
    {
        get => _renderer.IsMuted;
        set => _renderer.IsMuted = value;
    }

    public void Dispose()
    {
        if (_mixer.Output == _renderer) _mixer.Output = null;
        if (IsOpen) SDL_DestroyAudioStream(_stream);
        if (_isInitialised) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (_handle.IsAllocated) _handle.Free();
        _stream = null;
        _isInitialised = false;
        _renderer.Dispose();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint handle, SDL_AudioStream* stream, int missingBytes, int totalBytes)
    {
        var renderer = (SoundRenderer)GCHandle.FromIntPtr(handle).Target!;
        var block = stackalloc float[BlockSamples];
        for (; missingBytes > 0; missingBytes -= BlockSamples * sizeof(float))
        {
            renderer.Render(new Span<float>(block, BlockSamples));
            SDL_PutAudioStreamData(stream, (nint)block, BlockSamples * sizeof(float));
        }
    }
}
