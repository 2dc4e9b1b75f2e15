using Brimvale.Common.Ads;

namespace Brimvale.UI.Widgets;

/// <summary>Shows on a button whether its reward takes a video or, for players who have bought themselves free of them, nothing.</summary>
public sealed class UIRVButtonConfigurator : Component
{
    SceneObject? _defaultAdContent;
    SceneObject? _superPremiumContent;
    IAdsService _adsService;
    Action? _onClickAction;

    public enum ButtonType { RV, SuperPremium }

    void Construct(IAdsService adsService) => _adsService = adsService;

    public ButtonType GetButtonType() => _adsService.IsSuperPremium() ? ButtonType.SuperPremium : ButtonType.RV;

    public void SetOnClickAction(Action? onClickAction) => _onClickAction = onClickAction;

    public void OnRVButtonClick() => _onClickAction?.Invoke();

    public void UpdateButtonContent()
    {
        _defaultAdContent?.SetActive(GetButtonType() == ButtonType.RV);
        _superPremiumContent?.SetActive(GetButtonType() == ButtonType.SuperPremium);
    }

    protected override void OnEnabled() => UpdateButtonContent();
}
