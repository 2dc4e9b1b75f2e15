/*
 * Gives the live-event screens their types: an empty interface names a panel, and a record beside
 * most of them carries what its opener hands over. The callbacks may be null, so whoever invokes
 * one has to check first.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.LiveEvents;

public interface IEventsPanel : IUIPanel;

/// <summary>
/// The tab has no default here, so each opener must name one.
/// </summary>
public sealed record UIEventsPanelPanelData(EEventsPanels EventsPanelToOpen) : UIPanelData;

public interface ITimedEventsPanel : IUIPanel;

public sealed record UITimedEventsPanelData(Action? OnClose) : UIPanelData;

public interface IUIHighscoreEventJoinPanel : IUIPanel;

public sealed record UIHighscoreEventJoinPanelData : UIPanelData;

public interface ISpecialDaysEventPanel : IUIPanel;

public sealed record UISpecialDaysEventPanelData(Action? OnHideEnd) : UIPanelData;

public interface IBountyRoadPanel : IUIPanel;

public sealed record UIBountyRoadPanelData(Action? OnHideEnd) : UIPanelData;

public interface IUITolvatRaceRankingsPanel : IUIPanel;

public sealed record UITolvatRaceRankingsPanelData(Action? OnHideEnd) : UIPanelData;

public interface IUITolvatRaceTiersPanel : IUIPanel;

/// <summary>
/// This callback is named for the start of hiding, the rankings panel's for its end.
/// </summary>
public sealed record UITolvatRaceTiersPanelData(Action? OnHideStart) : UIPanelData;

public interface IUIChapterRaceJoinPanel : IUIPanel;

public interface IUIChapterRaceLeaderboardPanel : IUIPanel;

public sealed record UIChapterRaceLeaderboardPanelData(Action? OnHideEnd) : UIPanelData;
