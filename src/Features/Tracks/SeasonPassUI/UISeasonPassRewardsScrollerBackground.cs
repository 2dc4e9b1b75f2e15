/*
 * Keeps the track's background aligned with the scrolled list and sizes its lit part, once per
 * late update. Heights are level counts times the row height of the scroller's delegate, so they
 * follow that constant.
 */
using System.Numerics;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.SeasonPass;

/// <summary>Moves the track's ground with the list, and lights it as far as the player has come.</summary>
public sealed class UISeasonPassRewardsScrollerBackground : Component
{
    ScrollView Scroller;
    Box Background;
    Box UnlockedBackground;
    ISeasonPassService _pass;

    void Construct(ISeasonPassService pass) => _pass = pass;

    protected override void OnLateUpdate()
    {
        Background.Transform.LocalPosition = new Vector2(0, SeasonPassRevampRewardsScrollerDelegate.HeaderHeight - Scroller.Offset);
        Background.Size = Background.Size with { Y = HeightOf(_pass.GetLevelsCount()) };
        // The clamped level is used here, and the height stays at 1 or more even with no level
        // unlocked.
        UnlockedBackground.Size = UnlockedBackground.Size with { Y = Math.Max(1, HeightOf(_pass.GetCurrentUnlockedLevel(clamped: true))) };
    }

    static float HeightOf(int levels) => levels * SeasonPassRevampRewardsScrollerDelegate.LevelHeight;
}
