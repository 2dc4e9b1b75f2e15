/*
 * Fills the window from its panel data when it starts to show: the title, up to three message
 * lines and the reward tiles. It only displays the rewards, and calls the data's OnPanelClosed
 * once hiding has ended.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Rewards;

/// <summary>Says sorry, and shows what has been granted for it.</summary>
public sealed class CompensationPanel : UIPanel<UICompensationPanelData>, ICompensationPanel
{
    UIWindow _window;
    Text _messageLine1Text, _messageLine2Text, _messageLine3Text;
    UIRewardTiles _rewardsParent;

    public override void OnShowStart()
    {
        _window.Title = _panelData.Title.ToString();
        ShowLine(_messageLine1Text, _panelData.MessageLine1);
        ShowLine(_messageLine2Text, _panelData.MessageLine2);
        ShowLine(_messageLine3Text, _panelData.MessageLine3);
        // With no rewards the tiles' object is switched off, so the message can stand alone.
        _rewardsParent.Object.SetActive(_panelData.Rewards.Count > 0);
        _rewardsParent.SetRewards(_panelData.Rewards);
    }

    protected override void OnHideEnd() => _panelData.OnPanelClosed?.Invoke();

    static void ShowLine(Text line, StringWithTranslation words)
    {
        // An empty line is switched off as a whole, so one, two or three lines can be used; a
        // filled one is switched back on.
        line.Key = words.ToString();
        line.Object.SetActive(words.ToString() != "");
    }
}
