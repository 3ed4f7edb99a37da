namespace Cairnfall.Stage;

/// <summary>Lines on the terminal that started the program, or in the file that stands in for it.</summary>
public static class TerminalLines
{
    extension(TextWriter terminal)
    {
        /// <summary>False if the terminal is closed or the file's disk is full. Neither may end the game, so all lines use this.</summary>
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
