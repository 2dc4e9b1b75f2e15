using Brimvale.Common.LiveEvents;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.Common.MainMenu;

/// <summary>The events' button at home, through which the mine's lesson leads when the mine is not with the pets.</summary>
public interface IEventsShortcut
{
    Button Button { get; }
    string MiningIcon { get; }
    StringWithTranslation MiningName { get; }

    /// <summary>The page that the next click opens.</summary>
    void OverridePanelToOpen(EEventsPanels panel);
}
