using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Battle.Lessons;

/// <summary>What a chapter's battle teaches. It comes with the <c>battle-lessons</c> template; the other modes have none.</summary>
public sealed class BattleLessonsInstaller : ComponentInstaller
{
    CollectBallsTutorialBehaviour _collect;
    ThrowBallsTutorialBehaviour _throw;

    public override void InstallBindings()
    {
        Container.BindInstance(_collect);
        Container.BindInstance(_throw);
        Container.Bind<LessonStage>();
        Container.BindAll<SpeedBoostTutorialSequenceSignalHandler>();
    }
}
