/*
 * Binds the tutorial service, its helpers and the sequence triggers. The flags, their repository
 * and the config are bound in a sub-container made for the service; the others go into the main
 * container.
 */
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Lessons;
using Brimvale.Features.Sequence;
using Brimvale.UI.Tutorial;

namespace Brimvale.Features.Tutorial;

public sealed class TutorialInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<ITutorialService>().To<TutorialService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<TutorialData>();
            sub.Bind<TutorialRepository>();
            sub.Bind<TutorialConfig>().FromDefinition();
        });
        // A LessonSwitch that is already bound is kept, so one that is to take its place must be
        // bound before this installer runs.
        Container.Bind<LessonSwitch>().IfNotBound();
        Container.Bind<PassedLessons>();
        Container.BindAll<BattleStartNote>();
        Container.Bind<ITutorialAnalyticsService>().To<TutorialAnalyticsService>();
        Container.BindAll<TutorialPanelUtility>();
        Container.Install<SequenceTriggersInstaller>();
    }
}
