using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Common.Tutorial;

namespace Brimvale.Desktop.StandIns;

/// <summary>Nobody is guided: what exists is open, and a locked tab says that an update will bring it.</summary>
sealed class NoTutorial(ILocalizationService localization) : ITutorialService
{
    public int GetPackOpenedForEvents() => int.MaxValue;
    public int GetChapterIndexForShop() => 4;
    public bool GetIsPlayChapterCompleted() => true;
    public bool IsTabUnlocked(EMainMenuPanels tab) => true;

    public string GetUnlockTip(EMainMenuPanels tab) =>
        localization.GetTranslation("home.tab.toCome", localization.GetTranslation($"home.tab.{tab.ToString().ToLowerInvariant()}"));
}
