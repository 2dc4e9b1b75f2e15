/*
 * Passes the features and rewards of its data to the shared announcement, with UnlockVisual as
 * each feature's picture, and calls OnClose only once hiding has ended.
 */
using Brimvale.Common.PlayerLevel;

namespace Brimvale.UI.PlayerLevel;

/// <summary>Announces features that come without a level.</summary>
public sealed class UIPlayerFeatureUnlockPanel : AFeatureUnlockPanel<UIFeatureUnlockPanelData>, IUIFeatureUnlockPanel
{
    public override void OnShowStart() => Announce(_panelData.Features, _panelData.RewardInfos);

    protected override Template? VisualOf(IFeatureUnlockData feature) => feature.UnlockVisual;

    protected override void OnHideEnd() => _panelData.OnClose?.Invoke();
}
