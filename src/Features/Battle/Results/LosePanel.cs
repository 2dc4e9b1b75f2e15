using Brimvale.Common.Rewards;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Battle.Results;

public sealed class LosePanel : ResultPanel<LosePanelData>, ILosePanel
{
    const float FillSeconds = 0.7f;

    Text _wavesCountText;
    UIProgressBar _wavesBar;

    protected override List<IRewardInfo> Rewards => _panelData.Rewards;
    protected override Action? OnPanelClose => _panelData.OnPanelClose;

    public override void OnShowStart()
    {
        base.OnShowStart();
        _hero.DisableShadow();
        _hero.PlayLoopedAnimationClip(ClipNames.Death);
        _wavesCountText.SetKey("result.lose.wave", _panelData.Wave, _panelData.WavesOnChapter);
        var reached = UIProgressBar.ComputeSliderValue(_panelData.Wave, _panelData.WavesOnChapter);
        _wavesBar.Amount = 0;
        World.Tweens.Between(0, reached, FillSeconds, amount => _wavesBar.Amount = amount).After(0.2f).InRealTime().BoundTo(this);
    }
}
