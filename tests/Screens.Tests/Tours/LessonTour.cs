/*
 * Shows two popups that the stops raise by calling their code, without a press; the first needs a
 * `FightPanel` in the world.
 */
using Brimvale.Common.Tutorial;
using Brimvale.UI.FightPanel;

namespace Brimvale.Screens.Tests.Tours;

public sealed class LessonTour : Tour
{
    public override Stop[] Stops =>
    [
        new("faster-battles", Before: game => game.World.Find<FightPanel>()!.ShowSpeedBoostPopup()),
        new("new-feature", Before: game =>
            game.Get<ITutorialPanelUtility>().ShowNewFeature("icon-gear", game.Player.Find("gearTab"), "playerLevel.gear", null, null)),
    ];
}
