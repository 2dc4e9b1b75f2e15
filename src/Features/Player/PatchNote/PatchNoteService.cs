/*
 * Decides whether the patch notes are due and opens them in a web view popup. They are due once a
 * battle has ended, if the feature is on and the config's version is above the stored one. Opening
 * them stores that version, so they are not due again until the config brings a higher one.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PatchNote;
using Brimvale.Common.Popups;
using Brimvale.Engine.Storage;
using Brimvale.UI.Panels;
using static Brimvale.Common.Utilities.VersionUtils;

namespace Brimvale.Features.PatchNote;

public sealed class PatchNoteService(ScenePanels panels, GameConfig gameConfig, IStoredSettings settings) : IPatchNoteService
{
    public const string VersionPrefKey = "patchNote_version";

    bool _battleEnded;

    PatchNoteConfig Config => gameConfig.PatchNoteConfig;

    public bool IsFeatureEnabled() => Config.IsEnabled;

    public void SetBattleEnded() => _battleEnded = true;

    /// <summary>
    /// A stored version that can't be parsed counts as older, so the notes still come.
    /// </summary>
    public bool CanShowPatchNote() => _battleEnded && IsFeatureEnabled()
        && IsHigherVersionThan(Config.Version, settings.GetString(VersionPrefKey))
        is VersionComparisonResult.Higher or VersionComparisonResult.ParsingErrorOnVersionB;

    public void OpenWebViewPopup()
    {
        // Without an address the version isn't stored either, so the notes stay due.
        if (string.IsNullOrWhiteSpace(Config.PatchNoteUrl)) return;
        panels.Current?.Open<IWebViewPopupPanel>(new WebViewPopupPanelData("Game Updates", Config.PatchNoteUrl));
        settings.SetString(VersionPrefKey, Config.Version);
    }
}

public sealed class PatchNoteInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IPatchNoteService>().To<PatchNoteService>();
        Container.BindAll<OpenPatchNotePopupSequenceSignalHandler>();
    }
}
