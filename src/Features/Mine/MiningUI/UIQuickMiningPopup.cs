/*
 * Lets the player choose a number of rows and pays for them in tools. Every button and every
 * change of stock ends in Choose, which keeps the number in range and redraws the bar, the arrows
 * and the price. UpdateAmount works out the limit from the stock. A paid purchase hands the rows
 * to the opener's callback, and the popup closes.
 */
using Brimvale.Common.Mining;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Mining;

/// <summary>Sells whole rows for pickaxes.</summary>
public sealed class UIQuickMiningPopup : UIPanel<UIQuickMiningPopupPanelData>, IQuickMiningPopup
{
    UIProgressBar _amountOfRowsToDestroyBar;
    string _amountOfRowsToDestroyBarFormat = "";
    UIButton _leftArrow, _rightArrow, _minButton, _maxButton, _quickMiningButton;

    IMiningToolsService _miningToolsService;
    MiningToolType _toolType;
    int _amountOfToolsToDestroyRow, _maxAmountOfRowsToDestroy, _amountOfRowsToDestroy;

    int Price => _amountOfToolsToDestroyRow * _amountOfRowsToDestroy;

    void Construct(IMiningToolsService miningToolsService)
    {
        _miningToolsService = miningToolsService;
        _toolType = miningToolsService.GetMiningToolTypeInQuickMining();
        _amountOfToolsToDestroyRow = miningToolsService.GetAmountOfToolsToDestroyRowInQuickMining();
    }

    /// <summary>
    /// An earlier choice is kept as far as the stock still allows; the first time, 0 becomes 1.
    /// </summary>
    public override void OnShowStart() => UpdateAmount(_toolType);

    protected override void OnHideStart() => _panelData?.OnHideStart?.Invoke();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _miningToolsService.OnMiningToolAmountsChanged += UpdateAmount;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _miningToolsService.OnMiningToolAmountsChanged -= UpdateAmount;
    }

    void UpdateAmount(MiningToolType toolType)
    {
        if (toolType != _toolType) return;
        // Only whole rows count: 17 tools at 5 a row give 3 rows.
        _maxAmountOfRowsToDestroy = _miningToolsService.GetMiningToolAmount(toolType) / _amountOfToolsToDestroyRow;
        Choose(_amountOfRowsToDestroy);
    }

    void Choose(int rows)
    {
        // The choice stays at least 1 even when nothing can be afforded, so the price of one row
        // is shown. The bar then reads 0 of 0, and the last line of this method disables the
        // purchase.
        var (most, chosen) = (_maxAmountOfRowsToDestroy, Math.Max(Math.Min(rows, _maxAmountOfRowsToDestroy), 1));
        _amountOfRowsToDestroy = chosen;
        _amountOfRowsToDestroyBar.SetKey(_amountOfRowsToDestroyBarFormat, Math.Min(chosen, most), most);
        _amountOfRowsToDestroyBar.Amount = most > 0 ? (float)chosen / most : 0;
        _leftArrow.Interactable = _minButton.Interactable = chosen > 1;
        _rightArrow.Interactable = _maxButton.Interactable = chosen < most;
        _quickMiningButton.Detail = $"<icon={_miningToolsService.GetMiningToolIcon(_toolType)}> {Price}";
        _quickMiningButton.Interactable = chosen <= most;
    }

    void BUTTON_OnLeftArrowClick() => Choose(_amountOfRowsToDestroy - 1);
    void BUTTON_OnRightArrowClick() => Choose(_amountOfRowsToDestroy + 1);
    void BUTTON_OnMinClick() => Choose(1);
    void BUTTON_OnMaxClick() => Choose(_maxAmountOfRowsToDestroy);
    void BUTTON_OnCloseClick() => Close();

    void BUTTON_OnQuickMiningClick()
    {
        if (!IsOpened()) return;

        // Paying lowers the most that can be chosen, and the choice with it.
        var rows = _amountOfRowsToDestroy;
        _miningToolsService.TryPurchaseQuickMining(Price, () => _panelData?.OnQuickMiningApplied(rows));
        // Closes whether or not the purchase succeeds; OnHideStart then tells the opener.
        Close();
    }
}
