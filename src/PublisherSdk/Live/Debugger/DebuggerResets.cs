namespace Zarnok.Live.Debugger;

/// <summary>Tells of a tester's resets, so that a host can forget what it keeps of the offers itself.</summary>
public sealed class DebuggerResets
{
    public event Action? OnResetOffers;
    public event Action? OnResetCampaigns;

    internal void RaiseOffers() => OnResetOffers?.Invoke();

    internal void RaiseCampaigns() => OnResetCampaigns?.Invoke();
}
