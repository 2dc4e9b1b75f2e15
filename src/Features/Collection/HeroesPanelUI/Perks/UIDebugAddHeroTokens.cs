/*
 * Writes the amount on its button when created, so the default reads "Add 1000 Tokens", and adds
 * that amount on each press.
 */
using Brimvale.Common.Heroes;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>A cheat button.</summary>
public sealed class UIDebugAddHeroTokens : Component
{
    int _amount = 1000;
    IHeroTokensService _tokens;

    void Construct(IHeroTokensService tokens) => _tokens = tokens;

    protected override void OnCreated() => GetComponent<UIButton>()!.Value = $"Add {_amount} Tokens";

    void BUTTON_Add() => _tokens.AddAmount(_amount);
}
