namespace Cairnfall.Stage;

/// Lines on the terminal that started the program, or in the file that stands in for it.
public static class TerminalLines
{
    extension(TextWriter terminal)
    {
        /// False if the terminal has been closed or the file's disk is full. Neither may end the game, so every line goes this way.
        public bool TryWriteLine(string line)
        {
            try
            {
                terminal.WriteLine(line);
                return true;
            }
            // For a closed file descriptor, .NET throws an UnauthorizedAccessException.
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
            {
                return false;
            }
        }
    }
}
