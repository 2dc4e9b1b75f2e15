using Brimvale.Engine.Injection;
using Zarnok.IAP;

namespace Zarnok;

/// <summary>Starts the SDK's modules with the program, and tells those who wait when that is done.</summary>
public sealed class PemberkitBehaviour(ZarnokLog log, IAPMediator purchases) : IInitializable
{
    const string Tag = nameof(PemberkitBehaviour);

    HandledAction<PemberkitInitCallbackResult>? _onInitFinished = new(Tag, log);
    PemberkitInitCallbackResult? _result;

    public bool IsInitFinished => _result != null;

    public void Initialize()
    {
        purchases.Initialize();
        Finish(new PemberkitInitCallbackResult(false, false, false, false, null));
    }

    public void SubscribeOnInitFinishedEvent(Action<PemberkitInitCallbackResult>? callback)
    {
        if (callback == null) return;
        if (_result != null) callback(_result);
        else _onInitFinished!.Add(callback);
    }

    public void UnSubscribeOnInitFinishedEvent(Action<PemberkitInitCallbackResult> callback) => _onInitFinished?.Remove(callback);

    void Finish(PemberkitInitCallbackResult result)
    {
        _result = result;
        _onInitFinished?.Invoke(result);
        _onInitFinished?.Clear();
        _onInitFinished = null;
    }
}
