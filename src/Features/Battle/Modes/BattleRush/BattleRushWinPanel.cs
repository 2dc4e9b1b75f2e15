/*
 * Shows the equipped hero in his victory animation, and calls back through the panel's data once
 * it has finished hiding, which is how the opener learns that it may go on.
 */
using Brimvale.Common.Campaign;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Animation;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;

namespace Brimvale.UI.Battle.Results;

public sealed record BattleRushWinPanelData(Action? OnPanelClose) : UIPanelData;

/// <summary>The hero cheers on the top step.</summary>
public sealed class BattleRushWinPanel : UIPanel<BattleRushWinPanelData>
{
    UIUnitDisplay _hero;
    IMainChapterService _chapters;

    void Construct(IMainChapterService chapters) => _chapters = chapters;

    public override void OnShowStart()
    {
        if (_chapters.GetEquippedHeroDefinition() is not { } hero) return;

        // Not awaited: the panel goes on opening while the hero loads, and a failed load is only
        // logged.
        _hero.DisplayUnitAsync(hero).LogFailure();
        _hero.PlayAnimationClip(ClipNames.Victory);
    }

    protected override void OnHideEnd() => _panelData.OnPanelClose?.Invoke();
}
