using Brimvale.Common.Pets;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>A button that hatches pets and has the screen show them.</summary>
public abstract class AUIPetsSummonButton : Component
{
    protected SceneObject _notification;
    protected Color _unaffordableCostColor = Palette.Lacking;
    protected IPetsSummonService _summons;
    UIPetsPanel _petsPanel;
    Text _summonsAmountText;

    /// <summary>The egg that hatches, in this button's colour.</summary>
    string _eggSprite = "";

    public event Action? OnStartSummon;

    /// <summary>Raised when the result of its summon has gone; a summon that fails has none.</summary>
    public event Action? OnSummonPanelClosed;

    void Construct(IPetsSummonService summons) => _summons = summons;

    protected override void OnCreated() => GetComponent<Button>()!.Click += OnButtonClicked;

    protected abstract void OnButtonClicked();

    protected void ShowAmount(EPetsSummonType type) => _summonsAmountText.Value = $"x{_summons.GetSummonRewardCopiesAmount(type)}";

    protected void Summon(EPetsSummonType type)
    {
        OnStartSummon?.Invoke();
        _summons.TrySummonPets(type, result =>
        {
            // A video may outlast the screen.
            if (!result.HasSucceeded || IsDestroyed) return;
            _petsPanel.OpenPetsSummonResultPanel(new UIPetsSummonResultPanelData
            {
                EggSprite = _eggSprite,
                PetsSummonResult = result,
                OnSummonPanelClosed = () => OnSummonPanelClosed?.Invoke(),
            });
        });
    }
}
