using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Item cards in rows, the highest rarity first and within it the newest, followed by empty places.</summary>
public sealed class ItemGrid
{
    /// <summary>The cards that come in one after the other; the later ones lie below the list's edge.</summary>
    private const int AnimatedCards = 50;

    private readonly List<ItemView> cards = [];
    private readonly List<Rect> emptyHolders = [];
    private readonly int numberOfColumns;
    private readonly float rowHeight;

    public ItemGrid(Rect rect, int columns, float spacing, float padding)
    {
        Rect = rect;
        numberOfColumns = columns;
        rowHeight = ItemCardLook.Height + spacing + 4;
        rect.Object.Add(new Grid
        {
            CellSize = new(ItemCardLook.Width, ItemCardLook.Height), Spacing = new(spacing, spacing + 4), Padding = padding,
            Columns = columns, Alignment = At.Top,
        });
    }

    public Rect Rect { get; }
    public IReadOnlyList<ItemView> Cards => cards;

    /// <summary>As soon as there are cards, empty places fill the grid up to at least this height, in canvas units.</summary>
    public float LeastHeight
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            UpdateEmptyHolders();
        }
    }

    /// <summary>At least two rows in all; from two full rows on, the rest of the last row and one more.</summary>
    public static int CountEmptyPlaces(int cards, int columns, int leastRows = 2) => Math.Max(leastRows * columns - cards,
        cards < 2 * columns ? 2 * columns - cards : columns + (columns - cards % columns) % columns);

    /// <summary>Replaces the cards.</summary>
    public void Fill(Dictionary<int, ItemSaveData> items, ItemViewFactory factory, bool isInEquipmentPanel)
    {
        cards.ForEach(factory.ReleaseInstance);
        cards.Clear();
        foreach (var (itemId, _) in items.OrderByDescending(item => (item.Value.Rarity, item.Key)))
        {
            var card = factory.CreateItemView(itemId, Rect, isInEquipmentPanel)!;
            card.RefreshEquippedInfo();
            cards.Add(card);
        }
        UpdateEmptyHolders();
    }

    /// <summary>Takes a card from elsewhere, and sorts it in.</summary>
    public void Add(ItemView card)
    {
        cards.Add(card);
        card.Object.SetParent(Rect.Object);
        UpdateItemsInHolder();
    }

    public void Remove(int itemId, ItemViewFactory factory)
    {
        if (cards.Find(card => card.Id == itemId) is not { } card)
            return;
        cards.Remove(card);
        factory.ReleaseInstance(card);
        UpdateEmptyHolders();
    }

    /// <summary>The cards pop up in a wave from the upper left corner.</summary>
    public void LetCardsComeIn()
    {
        foreach (var (index, card) in cards.Take(AnimatedCards).Index())
            card.Rect.ComeIn(index % numberOfColumns + index / numberOfColumns);
    }

    private void UpdateItemsInHolder()
    {
        cards.Sort((first, second) => (second.Rarity, second.Id).CompareTo((first.Rarity, first.Id)));
        foreach (var (index, card) in cards.Index())
            card.Object.SiblingIndex = index;
        UpdateEmptyHolders();
    }

    private void UpdateEmptyHolders()
    {
        var leastRows = cards.Count == 0 ? 2 : (int)MathF.Ceiling(LeastHeight / rowHeight);
        var shown = CountEmptyPlaces(cards.Count, numberOfColumns, leastRows);
        while (emptyHolders.Count < shown)
            emptyHolders.Add(Rect.AddPanel("Empty", SlotLook.Hollow).Rect);
        foreach (var (index, holder) in emptyHolders.Index())
        {
            holder.Object.Active = index < shown;
            holder.Object.SiblingIndex = int.MaxValue;
        }
    }
}
