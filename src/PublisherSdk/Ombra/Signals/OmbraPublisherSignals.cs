using Zarnok.Ombra.Internal;

namespace Zarnok.Ombra;

/// <summary>What the ad network is told of the player. Without their consent that is nothing.</summary>
public sealed class OmbraPublisherSignals(OmbraSignalsCollector signalsCollector)
{
    public void Initialize(bool consent, bool isCcpaApplicable) => signalsCollector.Initialize(consent && !isCcpaApplicable);

    public void SetConsent(bool consent) => signalsCollector.SetConsent(consent);

    public string? GetLastCollectedSignals() => signalsCollector.LastCollectedSignals;
}
