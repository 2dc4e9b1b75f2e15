/*
 * Tells whether the configured campaign may invite the player, and opens its form. The win is held
 * in memory only, while the ID of the shown campaign is saved. OpenFormPopup checks no condition
 * itself; OpenFormPopupSequenceSignalHandler does that first.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Popups;
using Brimvale.Common.Time;
using Brimvale.UI.Panels;

namespace Brimvale.Features.FormPopup;

public sealed class FormPopupService(FormPopupRepository repository, FormPopupConfig config, GameConfig gameConfig, IDateTimeService time,
    ScenePanels panels, ILog log) : IFormPopupService
{
    bool _hasWon;

    FormPopupDataConfig Campaign => gameConfig.FormPopupDataConfig;

    public bool GetWinBool() => _hasWon;

    public void SetWinBool(bool hasWon) => _hasWon = hasWon;

    /// <summary>
    /// A campaign without an ID counts as shown, so it never invites.
    /// </summary>
    public bool GetIsFormAlreadyShown() =>
        string.IsNullOrEmpty(Campaign.FormPrefID) || repository.GetIsFormOpenedID() == Campaign.FormPrefID;

    public bool AccurateDatesForForm()
    {
        // As shipped there is no campaign, which is no mistake.
        if (Campaign is { BeginDateYear: 0, EndDateYear: 0 }) return false;
        try
        {
            // Both bounds are midnights and exclusive: from 1 to 3 May, the form is open on the
            // 1st and 2nd, not on the 3rd. An impossible date such as month 13 throws, and counts
            // as closed.
            var begin = new DateTime(Campaign.BeginDateYear, Campaign.BeginDateMonth, Campaign.BeginDateDay);
            var end = new DateTime(Campaign.EndDateYear, Campaign.EndDateMonth, Campaign.EndDateDay);
            return begin < time.ServerNow && time.ServerNow < end;
        }
        catch (ArgumentOutOfRangeException mistake)
        {
            log.Warning($"❌ Invalid date config in FormPopupData: {mistake.Message}");
            return false;
        }
    }

    public void OpenFormPopup()
    {
        var texts = config.FormList.Find(form => form.ID == Campaign.FormID) ?? config.FormList[0];
        panels.Current?.Open<IFormPopupPanel>(new FormPopupPanelData(texts, Campaign.UrlLink));
        repository.SetFormOpenedID(Campaign.FormPrefID);
    }
}
