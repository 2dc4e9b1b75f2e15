using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;

namespace Brimvale.Launcher.GameFlow.UI;

/// <summary>What every lesson needs of its scene. A scene with lessons binds one.</summary>
/// <param name="Visit">Only the hub has one.</param>
public sealed record LessonStage(SignalBus SignalBus, World World, IPanelService Panels, ITutorialPanelUtility Overlay,
    ITutorialService Tutorial, ITutorialAnalyticsService Analytics, IRewardIconsService Icons, LessonSwitch Switch,
    IMainMenuVisit? Visit = null);
