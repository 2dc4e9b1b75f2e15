/*
 * Wires up sound: the mix file is read into the database, whose settings, cache limits and holder
 * are then bound by themselves, so that the classes needing them don't depend on the whole
 * database. The repository, the helpers and the two services are bound as singles, since they
 * carry state such as volumes and running voices that their users must share.
 */
using Brimvale.Common.Audio;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Audio;

public sealed class AudioInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<SoundCatalog>().AsSingle();
        Container.Bind<AudioDatabase>().FromMethod(c => MixReader.Load(c.Resolve<ContentFolder>(), c.Resolve<SoundCatalog>()));
        // Gives out the very object that the mix's "config" section has filled; a binding to a new
        // AudioConfig would bring back the default times.
        Container.Bind<IAudioConfig>().FromMethod(c => c.Resolve<AudioDatabase>().Config);
        Container.Bind<AudioClipCacheConfig>().FromMethod(c => c.Resolve<AudioDatabase>().CacheConfig);
        Container.Bind<AudioHolder>().FromMethod(c => c.Resolve<AudioDatabase>().Holder);
        Container.Bind<AudioData>().AsSingle();
        Container.Bind<IAudioRepository>().To<AudioRepository>().AsSingle();

        // Sounds have dice of their own: a muted battle must go the same way as a loud one.
        Container.Bind<IRandom>().FromInstance(new SeededRandom(1)).OnlyFor<AudioService>().OnlyFor<PlaybackStrategyFactory>();
        Container.Bind<IAudioClipCache>().To<AudioClipCacheManager>().AsSingle();
        Container.Bind<IPlaybackStrategyFactory>().To<PlaybackStrategyFactory>().AsSingle();
        Container.Bind<AudioSourcePool>().AsSingle();
        Container.Bind<AudioSnapshots>().AsSingle();
        Container.Bind<ActiveVoices>().AsSingle();
        Container.Bind<IAudioService>().To<AudioService>().AsSingle().Eager();
        Container.Bind<IMusicService>().To<MusicService>().AsSingle().Eager();
    }
}
