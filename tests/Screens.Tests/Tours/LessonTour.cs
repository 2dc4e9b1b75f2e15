using Brimvale.Common.Tutorial;

namespace Brimvale.Screens.Tests.Tours;

public sealed class LessonTour : Tour
{
    public override Stop[] Stops =>
    [
        new("new-feature", Before: game =>
            game.Get<ITutorialPanelUtility>().ShowNewFeature("icon-gear", game.Player.Find("gearTab"), "home.tab.gear", null, null)),
    ];
}
