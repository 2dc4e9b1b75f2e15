/*
 * Describes a compensation popup: a marker interface identifies the panel, and a data record
 * carries its texts, rewards and close callback, starting from empty texts, no rewards and no
 * callback.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.GameFlow;

public interface ICompensationPanel : IUIPanel;

public sealed record UICompensationPanelData : UIPanelData
{
    public StringWithTranslation Title { get; set; } = StringWithTranslation.Empty;
    public StringWithTranslation MessageLine1 { get; set; } = StringWithTranslation.Empty;
    public StringWithTranslation MessageLine2 { get; set; } = StringWithTranslation.Empty;
    public StringWithTranslation MessageLine3 { get; set; } = StringWithTranslation.Empty;
    /// <summary>
    /// Each new record gets a list of its own, but a copy made with "with" shares it.
    /// </summary>
    public List<IRewardInfo> Rewards { get; set; } = [];
    public bool ShowRewardPanel { get; set; }
    public Action? OnPanelClosed { get; set; }
}
