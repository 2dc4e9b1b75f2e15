using Brimvale.Common.Audio;
using Brimvale.Common.Cheats;
using Brimvale.Common.Haptics;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Pooling;
using Brimvale.Features.WorldTextPopups;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Battle.Lanes;

/// <summary>Gives a lane its own of all that a scene of waves has once. The mode adds the lane's battle service.</summary>
public sealed class LaneInstaller : ComponentInstaller
{
    Lane _lane;
    ALevelBehaviour _level;

    /// <summary>Above 1 in a scene that is seen from farther away.</summary>
    float _wordsScale = 1;

    /// <summary>Above the ground, in units.</summary>
    float _wordsCeiling = float.MaxValue;
    float _wordsLeftEdge = float.MinValue;

    /// <summary>The lane's panels lie under those of the whole battle, the rival's also under the player's, who can pause.</summary>
    UISettings _uiSettings = new() { OrderInLayer = 9000 };

    public override void InstallBindings()
    {
        Container.BindInstance(_lane);
        Container.BindInstance<ILevelBehaviour>(_level);
        Container.Install<BattleSideInstaller>();
        Container.Bind<IXpDropService>().To<XpDropService>();
        Container.Bind<IExperienceBallsOnFloorTracker>().To<ExperienceBallsOnFloorTracker>();

        // What these make gets the lane's services. Its panels are not the scene's, on which game-wide services open theirs.
        if (_lane.IsRival) _uiSettings.OrderInLayer--;
        Container.BindAll<UIPanelService>().WithArguments(_uiSettings);
        Container.BindInstance(new WordsGround(_lane.Transform.Position.Y, _wordsScale, _wordsCeiling, _wordsLeftEdge));
        Container.Install<WorldTextPopupsInstaller>();
        Container.Bind<SimplePool>();
        if (!_lane.IsRival) return;

        var scene = Container.Parent!;
        Container.Bind<IBattleStatisticsContainer>().To<BattleStatisticsContainer>();
        Container.Bind<IHeroRuntimeStatsAccessor>().To<HeroRuntimeStatsAccessor>();
        Container.Bind<IAudioService>().FromMethod(_ => new DistantAudio(scene.Resolve<IAudioService>()));
        Container.Bind<IHapticService>().FromMethod(_ => new UnfeltHaptics(scene.Resolve<IHapticService>()));
    }
}
