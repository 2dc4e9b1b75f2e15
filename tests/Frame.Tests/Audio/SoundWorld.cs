/*
 * Builds the audio services for the sound tests over a real world and container. Tests ask Audio
 * or Music for a sound, move World on and read the outcome from Heard.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Data;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Injection;
using Brimvale.Features.Audio;

namespace Brimvale.Frame.Tests.Audio;

/// <summary>The sound services over the game's real sounds and mix, with a recorder for a loudspeaker.</summary>
public abstract class SoundWorld : IDisposable
{
    readonly Container _container;

    protected SoundWorld()
    {
        World.Audio.Output = Heard;
        // The order matters: bindings and the installer come before the start, and saved data is
        // loaded after it, before the first step.
        _container = ProgramContainer.Create(World);
        _container.BindInstance<IDataHandler>(InMemoryDataHandler.Create());
        _container.Install(new AudioInstaller());
        _container.Start();
        _container.Resolve<IDataHandler>().LoadAllData();
        World.Step();
    }

    protected World World { get; } = new();
    protected SoundRecorder Heard { get; } = new();
    protected IAudioService Audio => _container.Resolve<IAudioService>();
    protected IMusicService Music => _container.Resolve<IMusicService>();
    protected AudioDatabase Database => _container.Resolve<AudioDatabase>();

    public void Dispose()
    {
        // The container goes first, because its services were built over the world.
        _container.Dispose();
        World.Dispose();
        GC.SuppressFinalize(this);
    }
}
