/*
 * Walks a dictionary along its Next links while the loop body may add and remove entries. Each
 * step notes the number and serial of the entry to come, and the next MoveNext uses them to notice
 * if that entry has gone.
 */
namespace Cairnfall.Engine;

public readonly unsafe ref partial struct FrameDictionary<TKey, TValue>
{
    public Walk GetEnumerator() => new(this);

    public ref struct Walk
    {
        private readonly FrameDictionary<TKey, TValue> dictionary;
        private readonly uint last;
        private Entry* current;
        private int next;
        private uint nextSerial;

        internal Walk(FrameDictionary<TKey, TValue> dictionary)
        {
            this.dictionary = dictionary;
            if (dictionary.Count == 0)
                return;
            // Entries added during the walk get higher serials, which is how MoveNext knows to
            // stop before them.
            last = dictionary.entries->LastSerial;
            Expect(dictionary.entries->First);
        }

        public readonly FrameEntry<TKey, TValue> Current => new(*KeyOf(current), ValueOf(current));

        public bool MoveNext()
        {
            if (next == 0 || dictionary.Count == 0)
                return false;
            // Remove zeroes the serial and reuse assigns a new one, so a different serial means
            // the expected entry is gone.
            if (dictionary.At(next)->Serial != nextSerial)
                SkipRemoved();
            if (next == 0 || nextSerial > last)
                return false;
            current = dictionary.At(next);
            // Noted before the loop body runs, because removing the current entry wipes its links.
            Expect(current->Next);
            return true;
        }

        private void Expect(int number)
        {
            next = number;
            nextSerial = number == 0 ? 0 : dictionary.At(number)->Serial;
        }

        /// <summary>The next entry was removed: skip to the first one added after it.</summary>
        private void SkipRemoved()
        {
            // Serials ascend along the links. If 5 is gone from 3, 5, 9, the search restarts at 3
            // and stops at 9.
            var gone = nextSerial;
            Expect(dictionary.entries->First);
            while (next != 0 && nextSerial < gone)
                Expect(dictionary.At(next)->Next);
        }
    }
}
