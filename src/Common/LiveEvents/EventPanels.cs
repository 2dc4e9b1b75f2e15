using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.LiveEvents;

public interface IEventsPanel : IUIPanel;

public sealed class UIEventsPanelPanelData(EEventsPanels eventsPanelToOpen) : UIPanelData
{
    public EEventsPanels EventsPanelToOpen { get; } = eventsPanelToOpen;
}

public interface ITimedEventsPanel : IUIPanel;

public sealed class UITimedEventsPanelData(Action? onClose) : UIPanelData
{
    public Action? OnClose { get; } = onClose;
}

public interface IUIHighscoreEventJoinPanel : IUIPanel;

public sealed class UIHighscoreEventJoinPanelData : UIPanelData;

public interface ISpecialDaysEventPanel : IUIPanel;

public sealed class UISpecialDaysEventPanelData(Action? onHideEnd) : UIPanelData
{
    public Action? OnHideEnd { get; } = onHideEnd;
}

public interface IBountyRoadPanel : IUIPanel;

public sealed class UIBountyRoadPanelData(Action? onHideEnd) : UIPanelData
{
    public Action? OnHideEnd { get; } = onHideEnd;
}

public interface IUITolvatRaceRankingsPanel : IUIPanel;

public sealed class UITolvatRaceRankingsPanelData(Action? onHideEnd) : UIPanelData
{
    public Action? OnHideEnd { get; } = onHideEnd;
}

public interface IUITolvatRaceTiersPanel : IUIPanel;

public sealed class UITolvatRaceTiersPanelData(Action? onHideStart) : UIPanelData
{
    public Action? OnHideStart { get; } = onHideStart;
}

public interface IUIChapterRaceJoinPanel : IUIPanel;

public interface IUIChapterRaceLeaderboardPanel : IUIPanel;

public sealed class UIChapterRaceLeaderboardPanelData(Action? onHideEnd) : UIPanelData
{
    public Action? OnHideEnd { get; } = onHideEnd;
}
