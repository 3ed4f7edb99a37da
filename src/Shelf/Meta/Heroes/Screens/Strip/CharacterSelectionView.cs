using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>
/// A row of heroes in which a press makes one the current hero. No screen of the game has it: a context that uses it binds it and
/// SelectCharacterButton to their mediators, as the gallery does.
/// </summary>
public sealed class CharacterSelectionView : KelView
{
    private readonly List<SelectCharacterButton> characters = [];

    /// <summary>Null while the current hero has no button.</summary>
    public SelectCharacterButton? CurrentSelectedCharacter { get; private set; }

    /// <summary>Give it only unlocked heroes.</summary>
    public static CharacterSelectionView Create(Rect strip, IReadOnlyList<HeroViewConfig> heroes)
    {
        var view = new CharacterSelectionView();
        foreach (var (index, hero) in heroes.Index())
            view.characters.Add(SelectCharacterButton.Create(strip, hero, (index - (heroes.Count - 1) / 2f) * SelectCharacterButton.Size));
        return strip.Object.Add(view);
    }

    public SelectCharacterButton? GetSelectCharacterButtonByHeroId(HeroId heroId) => characters.Find(button => button.HeroId == heroId);

    public void UpdateCurrentCharacterSelected(HeroId heroId, bool animate)
    {
        var previous = CurrentSelectedCharacter;
        if (previous?.HeroId == heroId)
            return;
        CurrentSelectedCharacter = GetSelectCharacterButtonByHeroId(heroId);
        CurrentSelectedCharacter?.ShowCharacter(animate);
        previous?.HideCharacter(animate);
    }
}

public sealed class CharacterSelectionMediator(HeroModel heroModel, HeroSelectedSignal heroSelectedSignal)
    : KelMediator<CharacterSelectionView>
{
    public override void OnRegister()
    {
        heroSelectedSignal.AddListener(choice => view.UpdateCurrentCharacterSelected(choice.SelectedHero, animate: true), this);
        view.UpdateCurrentCharacterSelected(heroModel.CurrentHeroId, animate: false);
    }
}
