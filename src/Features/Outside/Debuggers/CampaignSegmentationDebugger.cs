/*
 * Builds a debugger page whose buttons overwrite the player's campaign, install date and related
 * data. Before all saved data is loaded the page shows two labels and no buttons. A button changes
 * the repository and the stored settings together, then ends in Report, which saves, logs and asks
 * for a restart. SetInstallDate is the shared step that keeps the date equal in both places.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Data;
using Brimvale.Engine.Storage;
using Zarnok.Debugging;

namespace Brimvale.Features.Debuggers;

/// <summary>Shows which campaign is thought to have brought the player, and pretends another from the next start on.</summary>
public sealed class CampaignSegmentationDebugger(
    IUACampaignSegmentationService segmentation, IDataHandler saves, IStoredSettings stored, Debugger debugger, ILog log,
    TimeProvider? time = null) : CustomDebugger
{
    /// <summary>
    /// Stands before all five stored keys. The spelling is part of the keys, so changing it would
    /// leave values that are already stored out of reach of ClearAll.
    /// </summary>
    const string Prefix = "iap_campain_";
    const string TestNetwork = "test_network";

    public override bool ReSetupScreenOnShown => true;
    public override string Picture => "friends";

    IUACampaignSegmentationRepository Repository => segmentation.CampaignSegmentationRepository;
    /// <summary>
    /// UTC ticks of 100 nanoseconds, the unit in which the install date is kept. Without a
    /// TimeProvider the system clock is used; passing one fixes the time.
    /// </summary>
    long Now => (time ?? TimeProvider.System).GetUtcNow().UtcTicks;

    public override string GetTitle() => "Campaign Segmentation";
    public override int GetOrderIndex() => 100;

    public override void SetupScreen(Screen screen)
    {
        screen.OpenFoldout("Campaign Segmentation", true);
        if (saves.IsAllDataLoaded()) AddControls(screen);
        else
        {
            screen.Label("Campaign Segmentation not initialized");
            screen.Label("Services will be available after game starts");
        }
        screen.CloseFoldout();
    }

    void AddControls(Screen screen)
    {
        screen.Label("══ Current State ══");
        // Blank lines are dropped. TrimEnd removes a carriage return left by the split but keeps
        // the indentation at the start of a line.
        foreach (var line in segmentation.GetDebugInfo().Split('\n').Where(line => line.Trim() != "")) screen.Label(line.TrimEnd());
        screen.Label("══ Quick Segment Tests ══");
        screen.Label("(Restart app after setting)");
        screen.Button("Test IAP Segment (No Ads)", () => SetTestCampaign("roas-iap_test_campaign"));
        screen.Button("Test Blended Segment (Baseline)", () => SetTestCampaign("roas-hybrid_test_campaign"));
        screen.Button("Test Organic", () => SetTestCampaign("organic"));
        screen.Label("══ Install Days Simulation ══");
        screen.Button("Reset Install Day (Now = 0d)", ResetInstallDay);
        screen.Button("Set Install Day to 1d Ago", () => MoveInstallDayBack(1));
        screen.Label("══ Reset ══");
        screen.Button("Clear All Campaign Data", ClearAll);
    }

    /// <summary>
    /// The install date is set to now as well, so a test campaign starts at day 0. The same values
    /// go to the repository and to the stored settings.
    /// </summary>
    void SetTestCampaign(string campaign)
    {
        Repository.RegisterCampaign(TestNetwork, campaign);
        SetInstallDate(Now);
        stored.SetString(Prefix + "network", TestNetwork);
        stored.SetString(Prefix + "campaign", campaign);
        stored.SetInt(Prefix + "is_captured", 1);
        Report($"Set test campaign: {campaign}", "Campaign Test Set", $"Test campaign '{campaign}' has been set.");
    }

    void ResetInstallDay()
    {
        SetInstallDate(Now);
        Report($"Install hour reset to now: {Repository.GetInstallDate()}", "Install Day Reset", "Install Day has been reset to now (0d).");
    }

    void MoveInstallDayBack(int days)
    {
        // After everything was cleared there is no date to count back from.
        var installed = Repository.GetInstallDate() is > 0 and var known ? known : Now;
        // A day is 864,000,000,000 ticks. The count starts from the date already recorded, so
        // pressing the button twice moves it back two days.
        SetInstallDate(installed - days * TimeSpan.TicksPerDay);
        Report($"Install day set to {days}d ago: {Repository.GetInstallDate()}", "Install Day Changed",
            $"Install day has been set to {days}d ago.");
    }

    /// <summary>
    /// Clears the repository and then deletes the five stored keys. A key that is added under
    /// Prefix elsewhere in this class must be added to this list too, or it survives the clearing.
    /// </summary>
    void ClearAll()
    {
        Say("Clearing all campaign data");
        Repository.SetInstallDate(0);
        Repository.EraseCampaign();
        Repository.SetIAPSpent(0);
        foreach (var key in new[] { "network", "campaign", "is_captured", "install_date", "iap_spent" }) stored.DeleteKey(Prefix + key);
        Report("Campaign data cleared", "Campaign Data Cleared", "All campaign data has been cleared.");
    }

    /// <summary>
    /// Stored as text because a present-day tick count has 18 digits, far more than an int can
    /// hold.
    /// </summary>
    void SetInstallDate(long ticks)
    {
        Repository.SetInstallDate(ticks);
        stored.SetString(Prefix + "install_date", $"{ticks}");
    }

    /// <summary>
    /// Saving comes before the popup, since the popup asks the player to restart and the changes
    /// must be written by then.
    /// </summary>
    void Report(string line, string title, string message)
    {
        stored.Save();
        Say(line);
        debugger.DisplayPopup(title, $"{message}\n\nPlease restart the application to apply the changes.");
    }

    void Say(string line) => log.Info($"[CampaignSegmentationDebugger] {line}");
}
