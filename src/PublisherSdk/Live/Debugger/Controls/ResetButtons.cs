/*
 * Gives a tester three buttons: reset the offers and campaigns, reset the campaigns alone, or
 * reload. The two resets clear the state first and raise their event last, so listeners find it
 * already cleared.
 */
using Zarnok.Live.Offers;

namespace Zarnok.Live.Debugger;

public sealed class MainButtonsSection : DebugScreenPart
{
    void BUTTON_Reset()
    {
        foreach (var feature in Kestrova.FeatureClient.GetActiveFeatures())
        {
            feature.Conditions.ForEach(condition => condition.Reset());
            // A chain has a reset of its own, which resetting its conditions doesn't call.
            if (feature is NPO { type: NPO.ChainType } chain) chain.Reset();
        }
        Kestrova.FeatureClient.ResetCampaigns();
        Screen.ShowTabMessage("All offers have been reset");
        Resets.RaiseOffers();
    }
}

public sealed class ResetCampaignsButton : DebugScreenPart
{
    void BUTTON_Reset()
    {
        Kestrova.FeatureClient.ResetCampaigns();
        Screen.ShowTabMessage("All campaigns have been reset");
        Resets.RaiseCampaigns();
    }
}

public sealed class DebuggerHotReload : DebugScreenPart
{
    void BUTTON_Reload()
    {
        Kestrova.Reload().LogFailure();
        Screen.ShowTabMessage("Kestrova Hot Reloaded");
    }
}
