using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Battle.Results;

/// <param name="Wave">The waves cleared.</param>
/// <param name="Rewards">Granted already.</param>
public sealed record InfiniteWavesFinishPanelData(int Wave, List<IRewardInfo> Rewards, Action? OnPanelClose) : UIPanelData;

/// <summary>Every run ends in a fall, so its end is cheered all the same.</summary>
public sealed class UIInfiniteWavesFinishPanel : ResultPanel<InfiniteWavesFinishPanelData>
{
    const float CountSeconds = 0.7f;

    Text _wavesCountText;

    protected override List<IRewardInfo> Rewards => _panelData.Rewards;
    protected override Action? OnPanelClose => _panelData.OnPanelClose;

    public override void OnShowStart()
    {
        base.OnShowStart();
        _wavesCountText.Value = "0";
        World.Tweens.Between(0, _panelData.Wave, CountSeconds, waves => _wavesCountText.Value = $"{MathF.Round(waves)}")
            .After(0.2f).OnComplete(() => _wavesCountText.Transform.JPunch(new Vector2(0.25f))).InRealTime().BoundTo(this);
    }
}
