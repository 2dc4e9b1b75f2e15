using Brimvale.Common.Audio;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

public interface IFeaturePopup
{
    void Initialize(IFeature offer);

    void Show();

    void Hide();
}

/// <summary>Follows its feature's statuses. However it goes away, the feature is closed, which lets the queue go on.</summary>
public abstract class FeaturePopup : Component, IFeaturePopup
{
    protected IFeature _feature;
    protected Text _titleTxt;
    Button _closeBtn;
    SceneObject _loadingScreen;
    SceneObject _content;
    string _openSound;
    string _rewardSound;
    string _failureSound;

    protected IInstantiator Instantiator { get; private set; }

    protected UIOffersConfigSO UIConfig { get; private set; }

    protected IAudioService? Audio { get; private set; }

    /// <summary>While it is, nothing but the closing button can be pressed.</summary>
    protected bool IsLoading { set => _loadingScreen.SetActive(value); }

    public virtual void Initialize(IFeature offer)
    {
        _feature = offer;
        _feature.statusChanged += OnStatusChanged;
        _closeBtn.Click += Hide;
        _titleTxt.ShowPlain(offer.visual.title);
        // The game's own offers have text keys for titles; any other words show themselves.
        _titleTxt.SetKey(_titleTxt.Value);
        Object.JShowFadeIn();
        _content.JLandInScale(0.22f, 0.8f, Ease.EaseOutBack);
        Audio?.PlaySfx(_openSound);
    }

    public abstract void Show();

    public virtual void Hide()
    {
        _feature.statusChanged -= OnStatusChanged;
        Object.Destroy();
    }

    public virtual void Purchase()
    {
        IsLoading = true;
        _feature.Purchase();
    }

    public virtual void OnStatusChanged(string status, IFeature feature)
    {
        switch (status)
        {
            case nameof(FeatureStatus.InvalidData):
                Hide();
                break;
            case nameof(FeatureStatus.PurchaseStarted) or nameof(SpinStatus.RerollStarted):
                IsLoading = true;
                break;
            case nameof(FeatureStatus.PurchaseRewarded) or nameof(FeatureSetStatus.SubFeaturePurchaseSuccess)
                or nameof(SpinStatus.RerollPurchased):
                IsLoading = false;
                break;
            case nameof(FeatureStatus.PurchaseFailed) or nameof(FeatureSetStatus.SubFeaturePurchaseFailed)
                or nameof(SpinStatus.RerollFailed):
                IsLoading = false;
                Audio?.PlaySfx(_failureSound);
                break;
        }
    }

    protected void Cheer() => Audio?.PlaySfx(_rewardSound);

    protected override void OnDisabled()
    {
        _feature?.statusChanged -= OnStatusChanged;
        // This shows the next in the queue, which would be lost in a scene that is just going, or at the program's end.
        World.Post(() =>
        {
            if (!World.Application.HasQuit) _feature?.SetStatus(nameof(FeatureStatus.Closed));
        });
    }

    void Construct(IInstantiator instantiator, UIOffersConfigSO uiConfig, IAudioService? audio = null) =>
        (Instantiator, UIConfig, Audio) = (instantiator, uiConfig, audio);
}
